export interface Store {
  id: number;
  name: string;
  lat: number;
  lng: number;
  address: string;
  schedule: string;
  telephone: string;
  image_url: string;
  /** Kilometres from the device, when its position is known. */
  distance?: number;
}
