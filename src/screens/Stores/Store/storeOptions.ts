import { BarCode } from '@/assets/icons/BarCode';
import { Clock } from '@/assets/icons/Clock';
import { Cube } from '@/assets/icons/Cube';
import { Location } from '@/assets/icons/Location';
import { ShoppingListIcon } from '@/assets/icons/ShoppingListIcon';
import type { GridOption } from '@/components/GridItemsList/GridItemsList';
import { Colors } from '@/theme/colors';

export type StoreOptionKey =
  'storeLocation' | 'productScan' | 'storeTimeAndAddress' | 'shoppingList' | 'askRejectedFromStore';

/** What helps her in a store. */
export const storeOptions: GridOption<StoreOptionKey>[] = [
  {
    label: 'Ubicación en tienda',
    value: 'storeLocation',
    icon: Location,
    tone: Colors.BRAND_BLUE_100,
    isAvailable: true,
  },
  {
    label: 'Escanear producto',
    value: 'productScan',
    icon: BarCode,
    tone: Colors.BRAND_GREEN_300,
    isAvailable: true,
  },
  {
    label: 'Direcciones de tiendas',
    value: 'storeTimeAndAddress',
    icon: Clock,
    tone: Colors.BRAND_YELLOW_300,
    isAvailable: true,
  },
  {
    label: 'Mi lista de compras',
    value: 'shoppingList',
    icon: ShoppingListIcon,
    tone: Colors.BRAND_PINK_300_TRANSPARENT_20,
    isAvailable: true,
    availableForUnloggedUsers: false,
  },
  {
    label: 'Pedidos de negados en tienda',
    value: 'askRejectedFromStore',
    icon: Cube,
    tone: Colors.BRAND_RED_200,
    isAvailable: true,
  },
];
