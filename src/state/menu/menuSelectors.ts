import type { RootState } from '@/state/store';

export const selectMenuState = ({ menu }: RootState) => menu;
/** The title of the level on screen. */
export const selectCurrentMenu = ({ menu }: RootState) => menu.menuList.at(-1);
