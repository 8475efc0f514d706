// A stored install address is "省/市/区/详细". A form shows its levels in rows of their own.

export interface AddressParts {
  /** "省/市" */
  city: string
  /** "省/市/区" */
  region: string
  detail: string
  /** It begins like an address with regions but lacks a district: the user has to set it anew. */
  isInvalid: boolean
}

export function splitAddress(stored: string | number | null | undefined): AddressParts {
  const address = String(stored ?? '')
  // A detail without a region is stored behind a "/".
  if (!address.includes('/') || address.startsWith('/'))
    return { city: '', region: '', detail: address.replace(/^\/+/, ''), isInvalid: false }
  const [province, city, district, ...detail] = address.split('/')
  if (!district) return { city: '', region: '', detail: '', isInvalid: true }
  const region = `${province}/${city}/${district}`
  // Some addresses were once stored with this word for a missing detail.
  return { city: `${province}/${city}`, region, detail: detail.join('/').replace(/^undefined$/, ''), isInvalid: false }
}

export const joinAddress = (region: string, detail: string) => (region || detail ? `${region}/${detail}` : '')

/** Hours from UTC, for all that is added to the landlord's property. */
export const timezone = 8
