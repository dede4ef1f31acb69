import { createEntityAdapter } from '@reduxjs/toolkit';
import type { SearchHit } from '@/domain/search';

/** Keeps the hits of a listing by their ids. */
export const searchHits = createEntityAdapter({ selectId: ({ _id }: SearchHit) => _id });
