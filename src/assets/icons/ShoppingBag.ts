import { Colors } from '@/theme/colors';
import { canvasIcon } from './drawing';

export const ShoppingBag = canvasIcon({
  areas:
    'M8 7V6a4 4 0 0 1 8 0v1h3.2a1 1 0 0 1 1 .9l1.2 12a1.9 1.9 0 0 1-1.9 2.1h-15a1.9 1.9 0 0 1-1.9-2.1l1.2-12a1 1 0 0 1 1-.9zm1.8 0h4.4V6a2.2 2.2 0 0 0-4.4 0zM5.7 8.8 4.5 20.2h15L18.3 8.8H16v2.7h-1.8V8.8H9.8v2.7H8V8.8z',
  paint: Colors.TEXT_BLACK_500,
});
