import { lineIcon } from '@/assets/icons/drawing';
import { Colors } from '@/theme/colors';

const look = { color: Colors.BRAND_PINK_500, strokeWidth: 1.2 };

/** A cut stone. */
export const OutletUniquePiecesIcon = lineIcon(
  'M3.5 1.5h7l2.5 3.5-6 7.5L1 5zM1 5h12M5 5l2 7.5L9 5 7 1.5z',
  {
    ...look,
    box: [14, 14],
  },
);

/** A price tag. */
export const OutletSeasonOffersIcon = lineIcon('M8.5 1H14a1 1 0 0 1 1 1v5l-6 6-7-6zm3.5 3h.01', {
  ...look,
  box: [16, 14],
});

/** A price that falls. */
export const OutletClearanceIcon = lineIcon('M1 2.5l5 5 3-3 6 6.5m0-4v4h-4', {
  ...look,
  box: [16, 14],
});
