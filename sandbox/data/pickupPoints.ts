/** Neighbourhood shops that keep parcels, all in Mexico City. */
export interface PickupPoint {
  id: number;
  name: string;
  street: string;
  number: number;
  colony: string;
  postalCode: string;
  lat: number;
  lng: number;
}

const point = (
  id: number,
  name: string,
  address: [street: string, number: number, colony: string, postalCode: string],
  [lat, lng]: [number, number],
): PickupPoint => {
  const [street, number, colony, postalCode] = address;
  return { id, name, street, number, colony, postalCode, lat, lng };
};

export const pickupPoints: PickupPoint[] = [
  point(81, 'Papelería El Globo', ['Donceles', 64, 'Centro', '06000'], [19.436, -99.139]),
  point(82, 'Farmacia San Rafael', ['Sadi Carnot', 31, 'San Rafael', '06010'], [19.438, -99.16]),
  point(83, 'Café La Esquina', ['Tonalá', 118, 'Roma Norte', '06020'], [19.416, -99.163]),
  point(84, 'Lavandería Narvarte', ['Anaxágoras', 560, 'Narvarte', '03100'], [19.392, -99.154]),
  point(85, 'Abarrotes Doña Mari', ['Pilares', 207, 'Del Valle', '03110'], [19.379, -99.169]),
  point(86, 'Mercería Coyoacán', ['Aguayo', 12, 'Del Carmen', '04000'], [19.35, -99.163]),
  point(87, 'Copias Ermita', ['Ermita Iztapalapa', 980, 'San Lucas', '09000'], [19.358, -99.094]),
  point(88, 'Tintorería Polanco', ['Horacio', 715, 'Polanco', '11000'], [19.434, -99.188]),
  point(89, 'Ferretería Tlalpan', ['San Fernando', 49, 'Centro', '14000'], [19.29, -99.166]),
];

export const addressOf = ({ street, number, colony, postalCode }: PickupPoint) =>
  `${street} ${number}, ${colony}, Ciudad de México, ${postalCode}`;
