import { expect, test } from 'vitest'
import { cities, findCity, districtsOf, regions } from './data4city'

const city = (code: string) => cities.find(row => row.code === code)

test('lists the cities of the mainland in the order of their codes', () => {
  expect(cities).toHaveLength(343)
  expect(cities.map(row => row.code)).toEqual(cities.map(row => row.code).sort())
  expect(cities.filter(row => !/^\d{4}$/.test(row.code) || row.py.length !== row.cityName.length)).toEqual([])
  expect(cities.filter(row => !districtsOf(row.code).length)).toEqual([])
})

test.each([
  ['1101', '北京市', '北京市 市辖区', 'beijingshi', 'bjs'],
  ['5002', '县', '重庆市 县', 'xian', 'x'],
  ['1411', '吕梁市', '山西省 吕梁市', 'lvliangshi', 'lls'],
  ['3415', '六安市', '安徽省 六安市', 'luanshi', 'las'],
  ['6531', '喀什地区', '新疆维吾尔自治区 喀什地区', 'kashidiqu', 'ksdq'],
])('describes city %s as %s', (code, cityName, namePlus, pinYin, py) => {
  expect(city(code)).toEqual({ code, cityName, namePlus, pinYin, py })
})

test.each([
  ['河北省/石家庄市', '1301'],
  ['北京市/市辖区', '1101'],
  ['内蒙古/包头市', '1502'],
  ['湖北省/省直辖县级行政区划', '4290'],
  ['北京市/县', undefined],
  ['', undefined],
])('the city at "%s" is %s', (path, code) => {
  expect(findCity(path)?.code).toBe(code)
})

test.each([
  ['4403', ['龙岗区 440307', '龙华区 440309', '坪山区 440310', '光明区 440311']],
  ['3301', ['江干区 330104', '临安区 330112', '临平区 330113', '钱塘区 330114', '临安市 330185']],
  // The district got a new name and kept its code.
  ['1305', ['桥东区 130502', '襄都区 130502']],
  // The district kept its name and got a new code.
  ['3206', ['崇川区 320602']],
])('lists the present and the former districts of city %s', (city, expected) => {
  expect(districtsOf(city).map(({ name, code }) => `${name} ${code}`)).toEqual(expect.arrayContaining(expected))
})

test('lists every district once, in order, with its own code', () => {
  const lists = cities.map(({ code }) => districtsOf(code))
  const codes = lists.flat().map(({ code }) => code)
  // The number of districts, and the sum of their codes: change both if you add one.
  expect(codes).toHaveLength(3191)
  expect(codes.reduce((sum, code) => sum + Number(code), 0)).toBe(41_583_712_674)
  expect(lists.filter(list => new Set(list.map(({ name }) => name)).size < list.length)).toEqual([])
  expect(codes).toEqual([...codes].sort())
})

test('a district has the same code in the lists and in the tree', () => {
  expect(districtsOf('1301')[0]).toEqual({ code: '130102', name: '长安区' })
  expect(regions[2]!.children![0]!.children![0]).toEqual({ title: '长安区', value: '130102' })
  expect(districtsOf('4419')).toContainEqual({ code: '441900119', name: '长安镇' })
})
