import { services } from '@/config/buildSettings';
import type { MenuItem } from '@/domain/menu';
import { fetcher } from './fetcher';

export const getMenu = async (): Promise<MenuItem[]> => {
  const response = await fetcher(`${services.url}/v1/search/menu?limit=38`);
  const answer: MenuItem[] | { error?: string } = await response.json();
  if (!Array.isArray(answer)) throw new Error(answer?.error || 'Failure getting menu');
  return answer;
};
