/*
 * Answers one call with a fixed list of phone country codes, each wrapped in a record.
 */
import { list, type Service } from './reply'

const areaCodes = [86, 852, 853, 886, 1, 7, 27, 33, 44, 49, 60, 61, 62, 63, 65, 66, 81, 82, 84, 91, 234, 254, 255, 971]

export const InternationalAreaCodeService: Service = {
  internationalAreaCodeList: query =>
    list(
      areaCodes.map(phoneCode => ({ phoneCode })),
      query,
    ),
}
