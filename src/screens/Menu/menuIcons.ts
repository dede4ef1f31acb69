import { Catalogs } from '@/assets/icons/Catalogs';
import { type Icon, lineIcon } from '@/assets/icons/drawing';
import { Label } from '@/assets/icons/Label';
import { Shoe } from '@/assets/icons/Shoe';
import { Start } from '@/assets/icons/Start';
import { TShirt } from '@/assets/icons/TShirt';

/** A handbag. */
const Accessories = lineIcon('M4 9h16l1.2 11.5H2.8zM8 12V7.5a4 4 0 0 1 8 0V12');

/** Boxes of all sorts. */
const Others = lineIcon('M3.5 3.5h7v7h-7zm10 0h7v7h-7zm-10 10h7v7h-7zm10 0h7v7h-7z');

/** The menu's main entries, by their names in small letters. */
export const menuIcons: Record<string, Icon | undefined> = {
  catálogos: Catalogs,
  zapatos: Shoe,
  ropa: TShirt,
  ofertas: Label,
  negados: Label,
  marcas: Start,
  accesorios: Accessories,
  otros: Others,
};
