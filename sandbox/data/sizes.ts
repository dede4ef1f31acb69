import type { Department, ProductKind } from './productKinds';

export interface SizeCode {
  /** The backend's own code of a size; its last two digits end the SKU unless `ending` differs. */
  code: string;
  label: string;
  ending?: string;
}

export interface ProductSize extends SizeCode {
  sku: string;
  barcode: string;
  price: { member: number; customer: number };
}

export const oneSize: SizeCode = { code: '48', label: 'UNITALLA', ending: '96' };

/** The code of a shoe size is twice the size. */
const shoeSizes = (from: number, to: number): SizeCode[] =>
  Array.from({ length: (to - from) * 2 + 1 }, (_, step) => ({
    code: String(from * 2 + step),
    label: String(from + step / 2),
  }));

const lettered = (labels: string[]): SizeCode[] =>
  labels.map((label, position) => ({ code: String(71 + position), label }));

const numbered = (from: number, to: number): SizeCode[] =>
  Array.from({ length: (to - from) / 2 + 1 }, (_, step) => {
    const label = String(from + step * 2);
    return { code: label, label, ending: label.padStart(2, '0') };
  });

const shoeRuns: Partial<Record<Department, [number, number]>> = {
  CABALLERO: [25, 30],
  NIÑA: [17, 21],
  NIÑO: [17, 21],
  JUNIORS: [22, 25],
  TEENS: [22, 26],
};

export const sizeCodesOf = (sizes: ProductKind['sizes'], department: Department): SizeCode[] => {
  if (sizes === 'one') return [oneSize];
  if (sizes === 'shoes') return shoeSizes(...(shoeRuns[department] ?? [22.5, 27]));
  if (sizes === 'waist') return department === 'CABALLERO' ? numbered(28, 38) : numbered(3, 13);
  const isChild = department === 'NIÑA' || department === 'NIÑO';
  return isChild ? numbered(4, 14) : lettered(['XCH', 'CH', 'M', 'G', 'XG']);
};

const withCheckDigit = (digits: string) => {
  const sum = [...digits].reduce((total, digit, at) => total + Number(digit) * (at % 2 ? 3 : 1), 0);
  return `${digits}${(10 - (sum % 10)) % 10}`;
};

export const sizeOf = (
  productId: string,
  size: SizeCode,
  price: ProductSize['price'],
): ProductSize => {
  const sku = `${productId}${size.ending ?? size.code}`;
  return { ...size, sku, barcode: withCheckDigit(`750${sku.padStart(9, '0')}`), price };
};
