// How a meter gets its WiFi.
export const lang = {
  请输入WiFi名称: 'Enter the WiFi name',
  苹果手机暂不支持此方式: 'iPhones cannot do this yet',
}
