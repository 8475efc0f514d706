export const lang = {
  请输入WiFi名称: 'Enter the WiFi name',
}
