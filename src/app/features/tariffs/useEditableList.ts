import { type GrowingListOptions, useGrowingList } from '@/app/common/composables/useGrowingList'

/** For `EditableList`. Its forms save rows as a whole, so the rows only load when no change is pending. */
export const useEditableList = <Row>(options: Pick<GrowingListOptions<Row>, 'stateKey' | 'load' | 'onReply'>) =>
  useGrowingList<Row>({
    ...options,
    // Not 10, as in other lists: the service has always been asked for 10, 21, 32 … of these rows.
    step: 11,
    endToast: 'withLastRows',
    mustBeCurrent: true,
  })
