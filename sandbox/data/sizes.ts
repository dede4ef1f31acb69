import type { Department, ProductKind } from './productKinds';

export interface SizeCode {
  /** The backend's own name of a size. */
  code: string;
  label: string;
  /** The end of its SKU: twice the size, in two digits. Sizes that are no numbers count by their codes. */
  ending: string;
}

export interface ProductSize extends SizeCode {
  sku: string;
  barcode: string;
  price: { member: number; customer: number };
}

const endingOf = (size: number) => String(size * 2).padStart(2, '0');

export const oneSize: SizeCode = { code: '48', label: 'UNITALLA', ending: endingOf(48) };

/** The code of a shoe size is twice the size. */
const shoeSizes = (from: number, to: number): SizeCode[] =>
  Array.from({ length: (to - from) * 2 + 1 }, (_, step) => ({
    code: String(from * 2 + step),
    label: String(from + step / 2),
    ending: endingOf(from + step / 2),
  }));

const lettered = (labels: string[]): SizeCode[] =>
  labels.map((label, position) => ({
    code: String(31 + position),
    label,
    ending: endingOf(31 + position),
  }));

const numbered = (from: number, to: number): SizeCode[] =>
  Array.from({ length: (to - from) / 2 + 1 }, (_, step) => {
    const label = String(from + step * 2);
    return { code: label, label, ending: endingOf(Number(label)) };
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
  const sku = `${productId}${size.ending}`;
  return { ...size, sku, barcode: withCheckDigit(`750${sku.padStart(9, '0')}`), price };
};
