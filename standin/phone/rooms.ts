// Opens seeded rooms in each of their states: no screen of the app leads there.
import { shots } from '../shots/rooms'
import { select } from './sheet'

const who = { 21: { name: 'landlord', usual: 'landlord' }, 22: { name: 'tenant', usual: 'tenant' } } as const

const doors = ([21, 22] as const).flatMap(role =>
  shots
    .roominfo!.filter(shot => !shot.tap && (shot.role ?? role) === role)
    .map(({ name = 'lived in', account = who[role].usual, params }) => ({
      label: `${who[role].name}: ${name.replaceAll('-', ' ')}`,
      role,
      account,
      params,
    })),
)

/** The room's landlord or tenant is logged in for it. */
export function roomToOpen() {
  const control = select('room', ['', ...doors.map(({ label }) => label)])
  control.onchange = async () => {
    const door = doors.find(({ label }) => label === control.value)
    control.value = ''
    if (!door) return
    const [{ useStore }, { go }, { setItem }] = await Promise.all([
      import('@/app/store'),
      import('@/app/router'),
      import('@/app/storageHelper'),
    ])
    const phone = { jsCode: 9, iosCode: null, versionCode: null, devicetype: 0, cid: '' } as const
    await useStore().AC_Login({ accountid: door.account, password: 'demo1234', ...phone })
    await setItem('menutype', door.role)
    // "Back" leads to the home screen of this account, not to pages of the one before.
    await go('home')
    await go('roominfo', door.params)
  }
  return control
}
