import { discIcon } from './drawing';
import { truckLines } from './Truck';

export const TruckWithBackground = discIcon(truckLines);
