import type { MenuItem } from '@/domain/menu';
import { Status } from '@/utils/status';

export interface MenuState {
  menu: MenuItem[] | null;
  status: Status;
  /** The titles of the opened levels; the last one is on screen. */
  menuList: string[];
}

export const menuInitialState: MenuState = { menu: null, status: Status.IDLE, menuList: ['Menú'] };
