import type { ApportionShare } from '@/app/records/apportion'
import type { Amount, Code, Id, NoFields, Page } from '@/app/records/common'
import type {
  AgreementMessage,
  AgreementRecord,
  ByAccount,
  TypedId,
  PhysicsStructRecord,
  RenewalRequest,
  RentOutRequest,
  RentPaymentRecord,
  RoomCountRecord,
  RoomDetailRecord,
  RoomDeviceRecord,
  RoomDeviceRequest,
  RoomListQuery,
  RoomOrder,
  RoomRecord,
  RootAddressRecord,
  RtuRecord,
  SharedDeviceRequest,
  WalletChangeRecord,
} from '@/app/records/room'
import { pathByAccountType, pathByRole, call, change, command, type ListReply, successIfRows, type ServiceReply } from './call'

type ItemReply<Item> = ServiceReply & { item?: Item | null }
type OneRoom = { roomId: Id }
type RoomHistoryQuery = ByAccount & Page & { roomid: Id }

/** Stands for iOS in other orders. Those for rooms send it from every phone. */
export const roomVendingtype = 8

type NewOrder = ByAccount & { roomid: Id; amount: Amount; vendingtype: typeof roomVendingtype }
type OrderToPay = Required<RoomOrder> & { vendingtype: typeof roomVendingtype }

/** `success` of a new lease, a renewal or a deferral. */
export const LeaseCode = {
  Done: 1,
  Failed: 51,
  /** The lease is no multiple of the months paid in advance. */
  TermsMismatch: 53,
  AlreadyRentedOut: 56,
  NoTenant: 100,
  LeaseExists: 101,
  PastEndOfLease: 102,
} as const

/** `success` of a new order while an earlier one still waits for its payment. */
export const orderExistsCode = 22

export const roomCalls = {
  // Rooms and the addresses they belong to
  AC_RoomList: call<RoomListQuery, ListReply<RoomRecord>>(
    pathByRole({ landlord: 'NewManageService/RoomList', tenant: 'TenantService/RoomList' }),
  ),
  AC_CountStatistics: call<void, ServiceReply & RoomCountRecord>('NewManageService/CountStatistics'),
  AC_QueryRoomDetail: call<OneRoom, ItemReply<RoomDetailRecord>>('RentalAgreementService/queryRoomDetail'),
  AC_AddPhysicsStruct: change<PhysicsStructRecord>('NewManageService/addPhysicsStruct'),
  AC_RootAddressList: call<Page & { vendingtype: 0; searchValue?: '' }, ListReply<RootAddressRecord>>(
    'NewManageService/RootAddressList',
  ),
  /** The rooms at an address. */
  AC_PhysicsStructList: call<Page & { isroot: false; objectid: Id; objecttype: Id }, ListReply<{ id: Id; name: string }>>(
    'NewManageService/PhysicsStructList',
  ),

  // Meters in rooms
  AC_QueryRoomDevice: successIfRows(
    call<ByAccount & TypedId, ListReply<RoomDeviceRecord>>(
      pathByAccountType({ landlord: 'NewManageService/DeviceList', tenant: 'NewManageService/DeviceListTenant' }),
    ),
  ),
  AC_AddRoomDevice: change<RoomDeviceRequest>('NewManageService/addDevice'),

  // A meter that several rooms share
  AC_AddDevice: change<SharedDeviceRequest, ServiceReply & { pointid?: Id; meterno?: string; metername?: string }>(
    'NewManageService/addDevice',
  ),
  AC_ApportionSetting: call<{ pointid: Id; devicetype: 0; vendingtype: 0 }, ListReply<ApportionShare>>(
    'NewManageService/ApportionSetting',
  ),
  AC_SetApportion: change<TypedId & { pointid: Id; items: ApportionShare[]; devicetype: 0; vendingtype: 1 }>(
    'NewManageService/setApportion',
  ),

  // Concentrators
  AC_RtuList: call<Page & { vendingtype: 0 }, ListReply<RtuRecord>>('NewManageService/RtuList'),
  /** `id` and `idType` (with a capital T) name the address. */
  AC_AddNewRtu: change<{ rtuname: string; commaddress: string; id: Id; idType: Id }>('NewManageService/addRtu'),
  AC_UpdateRtu: change<{ rtuid: Id; rtuname: string }>('NewManageService/updateRtu'),
  AC_DelRtu: change<{ rtuid: Id }>('NewManageService/delRtu'),

  // Leases
  AC_SetRoomRentOut: change<RentOutRequest>('NewManageService/setRoomRentOut'),
  AC_ForRenewalRentalAgreement: change<RenewalRequest>('RentalAgreementService/forRenewalRentalAgreement'),
  AC_DeferredPayment: change<OneRoom & { delayDays: number }>('RentalAgreementService/deferredPayment'),
  AC_TerminateAgreement: change<TypedId>('NewManageService/stopRoomRent'),
  AC_QueryActiveAgreement: call<OneRoom, ItemReply<AgreementRecord>>('RentalAgreementService/queryActiveAgreement'),
  /** For landlords all leases of a room, page by page; for tenants the current one, in `item`. */
  AC_QueryProtocol: call<ByAccount & OneRoom & Partial<Page>, ListReply<AgreementRecord> & ItemReply<AgreementRecord>>(
    pathByAccountType({
      landlord: 'RentalAgreementService/queryRentalAgreementByRoom',
      tenant: 'RentalAgreementService/queryActiveAgreement',
    }),
  ),
  AC_QueryUnconfirmedMessage: call<NoFields, ListReply<AgreementMessage>>('RentalAgreementService/queryUnconfirmedMessage'),
  /** The tenant's answer: `status` 2 accepts, 3 refuses. */
  AC_ConfirmedMessage: change<{ messageId: Id; status: 2 | 3 }>('RentalAgreementService/confirmedMessage'),

  // Orders for energy and water, and for rent
  AC_CreateRoomOrder: command<NewOrder & { ewalletid: Id }, ServiceReply & RoomOrder>(
    pathByAccountType({ landlord: 'OrderService/CreateRoomOrder', tenant: 'TenantService/CreateRoomOrder' }),
  ),
  AC_CreateRentOrder: command<NewOrder & { agreementid: Id }, ServiceReply & RoomOrder>(
    pathByAccountType({ landlord: 'OrderService/CreateRentOrder', tenant: 'TenantService/CreateRentOrder' }),
  ),

  // Paying these orders
  PayOrderBankSms: call<ByAccount & OrderToPay & { phonenum: string }, ServiceReply & { msgid?: string | null }>(
    pathByAccountType({ landlord: 'OrderService/PayOrderBankSms', tenant: 'TenantService/PayOrderBankSms' }),
  ),
  AC_PayOrderBank: command<ByAccount & OrderToPay & { msgid: string; smscode: string; phonenum: string; cardnum: string }>(
    pathByAccountType({ landlord: 'OrderService/PayOrderBank', tenant: 'TenantService/PayOrderBank' }),
  ),
  /** Marks the order as paid without a payment; for landlords only. */
  PayOrderFake: command<OrderToPay>('OrderService/PayOrderFake'),

  // What was paid and used in a room
  AC_RoomWalletChangeRecordList: successIfRows(
    call<RoomHistoryQuery, ListReply<WalletChangeRecord>>(
      pathByAccountType({
        landlord: 'OrderService/RoomWalletChangeRecordList',
        tenant: 'TenantService/RoomWalletChangeRecordListTenant',
      }),
    ),
  ),
  AC_QueryRoomRechargeRecord: successIfRows(
    call<RoomHistoryQuery & { agreementid: Id; vendingtype: typeof roomVendingtype }, ListReply<RentPaymentRecord>>(
      pathByAccountType({ landlord: 'OrderService/RoomRentList', tenant: 'OrderService/RoomRentListTenant' }),
    ),
  ),

  // Also part of the service, but no screen makes these calls
  /** `success` 55: less than the landlord's minimum. */
  AC_CreateDeviceOrder: call<
    ByAccount & { amount: Amount; pointid: Id; devicetype: 0; remark: ''; vendingtype: 0 },
    ServiceReply & RoomOrder & { orderstatus?: Code }
  >(pathByAccountType({ landlord: 'OrderService/CreateDeviceOrder', tenant: 'TenantService/CreateDeviceOrder' })),
  AC_QueryRechargeRecord: call<RoomHistoryQuery, ListReply<RentPaymentRecord>>(
    pathByAccountType({ landlord: 'OrderService/RoomPrepaidList', tenant: 'OrderService/RoomRentListTenant' }),
  ),
}
