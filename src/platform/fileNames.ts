const MAX_LENGTH = 100;

/**
 * A name that stays in its folder and means the same in paths and addresses: names come from the
 * backend, and may hold anything.
 */
export const safeFileName = (name: string): string => {
  const plain = name
    .normalize('NFC')
    .replace(/[\p{Cc}\p{Cf}]/gu, '')
    .replace(/[/\\:*?"<>|#%&]/g, '-')
    .replace(/^[\s.-]+|[\s.]+$/g, '');
  const [, stem = '', ending = ''] = /^(.*?)(\.\w{1,5})?$/su.exec(plain) ?? [];
  return `${stem.slice(0, MAX_LENGTH).trim() || 'archivo'}${ending}`;
};
