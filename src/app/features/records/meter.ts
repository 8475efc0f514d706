import { toastRefusal } from '@/app/errmsg'
import { readRole } from '@/app/features/roles/roles'
import type { ValueReply } from '@/app/store/call'
import { code } from '@/app/util/code'

/** The meter that a page of records is about; undefined when the service doesn't tell, which is said where it says why. */
export async function readMeter<Meter>(ask: (systemid: number) => Promise<ValueReply<Meter> | undefined>) {
  const systemid = await readRole()
  if (systemid === null) return undefined
  const reply = await ask(systemid)
  if (code(reply?.success) === 1) return reply?.value ?? undefined
  toastRefusal(reply)
  return undefined
}
