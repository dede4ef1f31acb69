import { isoDay } from './days';

export interface Coupon {
  id: number;
  code: string;
  /** Either this or `pesosOff`. */
  percentOff?: number;
  pesosOff?: number;
  /** What the products must come to. */
  minimum: number;
  /** Its last day. */
  endsOn: string;
}

export const coupons: Coupon[] = [
  { id: 301, code: 'BIENVENIDA10', percentOff: 10, minimum: 0, endsOn: isoDay(90) },
  { id: 302, code: 'AHORRA150', pesosOff: 150, minimum: 999, endsOn: isoDay(30) },
  { id: 303, code: 'VERANO20', percentOff: 20, minimum: 0, endsOn: isoDay(-1) },
];

export const findCoupon = (code: string) =>
  coupons.find((coupon) => coupon.code === code.trim().toUpperCase());
