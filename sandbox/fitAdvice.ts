import type { Product } from './data/productRecord';
import { recordsOf } from './world';

/** What somebody told the fitting room of herself. */
export interface FitProfile {
  name: string;
  usualSize: string;
  /** -1 likes it tight, 1 wide. */
  fit: number;
}

/** By the session of the fit-advice service. */
export const fitProfilesOf = recordsOf(() => new Map<string, FitProfile>());

export const isAccessory = ({ division, sizes }: Product) =>
  division === 'JOYERIA Y ACCESORIOS' || sizes.length === 1;

/** Her usual size or, where the product has others, the one closest to it; then by her taste. */
export const recommendSize = ({ sizes }: Product, { usualSize, fit }: FitProfile) => {
  const labels = sizes.map(({ label }) => label);
  const distance = (label: string) => Math.abs(Number(label) - Number(usualSize));
  const closest = labels.reduce(
    (best, label, index) => (distance(label) < distance(labels[best] ?? '') ? index : best),
    0,
  );
  const usual = labels.includes(usualSize) ? labels.indexOf(usualSize) : closest;
  return labels[Math.min(Math.max(usual + fit, 0), labels.length - 1)] ?? usualSize;
};
