import { removeItem } from '@/app/storageHelper'

/** The login page would fill in the old password, and a tap there costs one of a few tries. */
export const forgetPassword = () => void removeItem('password')
