// Addresses are stored as "省/市/区/详细": province, city, district and details.

export interface AddressParts {
  /** "省/市" */
  city: string
  /** "省/市/区" */
  region: string
  detail: string
  /** There is a region, but no district: the user has to enter the address again. */
  isInvalid: boolean
}

export function splitAddress(stored: string | number | null | undefined): AddressParts {
  const address = String(stored ?? '')
  // Details without a region are stored after a "/".
  if (!address.includes('/') || address.startsWith('/'))
    return { city: '', region: '', detail: address.replace(/^\/+/, ''), isInvalid: false }
  const [province, city, district, ...detail] = address.split('/')
  if (!district) return { city: '', region: '', detail: '', isInvalid: true }
  const region = `${province}/${city}/${district}`
  // Some old addresses have the word "undefined" in place of missing details.
  return { city: `${province}/${city}`, region, detail: detail.join('/').replace(/^undefined$/, ''), isInvalid: false }
}

export const joinAddress = (region: string, detail: string) => (region || detail ? `${region}/${detail}` : '')

/** Hours from UTC, for every new address and room. */
export const timezone = 8
