import { useDispatch } from 'react-redux';
import type { AppDispatch } from '@/state/store';
import { searchByLink } from './searchOperations';

/** Gives a screen the search by a link; the screen itself opens the listing. */
export const useSearchProducts = () => {
  const dispatch = useDispatch<AppDispatch>();
  return (link: string, query?: string): void => dispatch(searchByLink(link, query));
};
