// Opens sample rooms in all their states, as no screen links to them.
import { shots } from '../shots/rooms'
import { select } from './sheet'

const roles = { 21: { name: 'landlord', usual: 'landlord' }, 22: { name: 'tenant', usual: 'tenant' } } as const

const roomOptions = ([21, 22] as const).flatMap(role =>
  shots
    .roominfo!.filter(shot => !shot.tap && (shot.role ?? role) === role)
    .map(({ name = 'lived in', account = roles[role].usual, params }) => ({
      label: `${roles[role].name}: ${name.replaceAll('-', ' ')}`,
      role,
      account,
      params,
    })),
)

/** Also logs in as the room's landlord or tenant. */
export function roomSelect() {
  const control = select('room', ['', ...roomOptions.map(({ label }) => label)])
  control.onchange = async () => {
    const room = roomOptions.find(({ label }) => label === control.value)
    control.value = ''
    if (!room) return
    const [{ useStore }, { go }, { setItem }] = await Promise.all([
      import('@/app/store'),
      import('@/app/router'),
      import('@/app/storageHelper'),
    ])
    const phone = { jsCode: 9, iosCode: null, versionCode: null, devicetype: 0, cid: '' } as const
    await useStore().AC_Login({ accountid: room.account, password: 'demo1234', ...phone })
    await setItem('menutype', room.role)
    // Without this, "back" would lead to the previous account's pages.
    await go('home')
    await go('roominfo', room.params)
  }
  return control
}
