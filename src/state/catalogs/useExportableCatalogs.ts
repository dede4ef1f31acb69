import { useEffect, useState } from 'react';
import type { AggregationBucket } from '@/domain/search';
import { getExportableCustomCatalogs } from '@/services/catalogsService';

/** The catalogs of a facet, marked where they can be exported; nothing when that can't be known. */
export const useExportableCatalogs = (buckets: AggregationBucket[] = []): AggregationBucket[] => {
  const names = buckets.map(({ key }) => key).join('\n');
  const [marks, setMarks] = useState<{ names: string; ids?: Map<string, number | string> }>();

  useEffect(() => {
    if (!names) return;
    let isAwaited = true;
    const mark = (ids?: Map<string, number | string>) => isAwaited && setMarks({ names, ids });
    getExportableCustomCatalogs(names.split('\n')).then(
      (found) => mark(new Map(found.map(({ name, catalog_id }) => [name, catalog_id]))),
      () => mark(),
    );
    return () => {
      isAwaited = false;
    };
  }, [names]);

  if (marks?.names !== names) return buckets;
  const { ids } = marks;
  return ids ? buckets.map((bucket) => ({ ...bucket, catalog_id: ids.get(bucket.key) })) : [];
};
