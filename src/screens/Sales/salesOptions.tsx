import { Cursor } from '@/assets/icons/Cursor';
import { NewFeaturesIcon } from '@/assets/icons/NewFeaturesIcon';
import { Percentage } from '@/assets/icons/Percentage';
import { Spotlight } from '@/assets/icons/Spotlight';
import { TableIcon } from '@/assets/icons/TableIcon';
import { UserGroup } from '@/assets/icons/UserGroup';
import type { GridOption } from '@/components/GridItemsList/GridItemsList';
import { Colors } from '@/theme/colors';

export type SalesOptionKey =
  'customStore' | 'earningsPercentage' | 'pricesList' | 'salesTips' | 'myClients' | 'importantInfo';

/** A member's tools. Her store is among them only while the header's button leads elsewhere. */
export const salesOptions: GridOption<SalesOptionKey>[] = [
  {
    label: 'Mi tienda personalizada',
    value: 'customStore',
    icon: Cursor,
    tone: Colors.BRAND_BLUE_100,
    isAvailable: true,
  },
  {
    label: 'Porcentaje de ganancias',
    value: 'earningsPercentage',
    icon: Percentage,
    tone: Colors.BRAND_GREEN_300,
    isAvailable: true,
  },
  {
    label: 'Listas de precios',
    value: 'pricesList',
    icon: TableIcon,
    tone: Colors.BRAND_YELLOW_300,
    isAvailable: true,
  },
  {
    label: 'Tips de ventas',
    value: 'salesTips',
    icon: Spotlight,
    tone: Colors.BRAND_PINK_300_TRANSPARENT_20,
    isAvailable: true,
  },
  {
    label: 'Mis clientes',
    value: 'myClients',
    icon: UserGroup,
    tone: Colors.BRAND_BLUE_100,
    isAvailable: true,
  },
  {
    label: 'Información importante',
    value: 'importantInfo',
    icon: NewFeaturesIcon,
    tone: Colors.BRAND_RED_200,
    isAvailable: true,
  },
];
