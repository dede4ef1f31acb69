import { lineIcon } from './drawing';

export const NewFeaturesIcon = lineIcon(
  'M10 4.5c.9 5 2.5 6.6 7.5 7.5-5 .9-6.6 2.5-7.5 7.5-.9-5-2.5-6.6-7.5-7.5 5-.9 6.6-2.5 7.5-7.5zM18.5 2v5M16 4.5h5m-2 12v5M16.5 19h5',
);
