import type { AddressPlace } from '@/domain/deliveryAddresses';

/** Where postal codes lie, and flags. */
export type CachedValue = NonNullable<AddressPlace> | string;

/** What needn't be asked twice while the app runs; it says nothing about who is signed in. */
export interface CacheState {
  cache: Map<string, CachedValue>;
}

export const cacheInitialState: CacheState = { cache: new Map() };
