/** A shop that keeps parcels for the pickup-point service. */
export interface PickitPoint {
  id: number | string | null;
  name: string;
  /** The whole address, its parts separated by commas; empty while no point is chosen. */
  direccion: string;
  streetNumber: number | string | null;
  floor: number | string | null;
  apartment: number | string | null;
  localNumber: number | string | null;
  addressOtherInfo: string | null;
  street: string;
  city: string;
  postalCode: number | string | null;
  province: string;
  /** The service spells it so. */
  obvservations: string | null;
}

export const emptyPickitPoint: PickitPoint = {
  id: null,
  name: '',
  direccion: '',
  streetNumber: null,
  floor: null,
  apartment: null,
  localNumber: null,
  addressOtherInfo: null,
  street: '',
  city: '',
  postalCode: null,
  province: '',
  obvservations: null,
};
