import { CouponIcon } from '@/assets/icons/CouponIcon';
import { DownloadTwoIcon } from '@/assets/icons/DownloadTwoIcon';
import { UserProfileIcon } from '@/assets/icons/UserProfileIcon';
import type { GridOption } from '@/components/GridItemsList/GridItemsList';
import { Colors } from '@/theme/colors';

export type StoreOptionKey = 'sociaStoreOrders' | 'editInformation' | 'discountCoupon';

/** What she can do with her store. */
export const storeOptions = (showOrdersBadge: boolean): GridOption<StoreOptionKey>[] => [
  {
    label: 'Órdenes de clientes',
    value: 'sociaStoreOrders',
    icon: DownloadTwoIcon,
    tone: Colors.BRAND_GREEN_300,
    isAvailable: true,
    showBadge: showOrdersBadge,
  },
  {
    label: 'Editar mi información',
    value: 'editInformation',
    icon: UserProfileIcon,
    tone: Colors.BRAND_BLUE_100,
    isAvailable: true,
  },
  {
    label: 'Cupones de descuento',
    value: 'discountCoupon',
    icon: CouponIcon,
    tone: Colors.GRAY_200,
    isAvailable: false,
  },
];
