import { leaveOutNameless, type MenuItem } from '@/domain/menu';
import { request } from './request';

export const getMenu = async (): Promise<MenuItem[]> => {
  const answer = await request<Partial<MenuItem>[] | { error?: string }>({
    path: '/v1/search/menu?limit=38',
  });
  if (!Array.isArray(answer)) throw new Error(answer?.error || 'Failure getting menu');
  return leaveOutNameless(answer);
};
