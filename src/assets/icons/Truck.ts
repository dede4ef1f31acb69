import { lineIcon } from './drawing';

export const truckLines =
  'M3.7 17.5H2.5a1 1 0 0 1-1-1v-11a1 1 0 0 1 1-1h11a1 1 0 0 1 1 1v12H8.9M14.5 9h4a1 1 0 0 1 .8.4l2.9 3.9a1 1 0 0 1 .2.6v2.6a1 1 0 0 1-1 1h-.8m-6.1 0h1m-11.7 0a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0zm11.7 0a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0z';

export const Truck = lineIcon(truckLines);
