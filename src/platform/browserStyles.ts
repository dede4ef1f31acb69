const sheets = new Set<string>();

/** What the platform draws by itself has no component, and so brings its own styles, once. */
export const addStyles = (css: string): void => {
  if (sheets.has(css)) return;
  sheets.add(css);
  document.head.append(Object.assign(document.createElement('style'), { textContent: css }));
};

export const element = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]>,
  ...children: (Node | string)[]
): HTMLElementTagNameMap[Tag] => {
  const created = Object.assign(document.createElement(tag), properties);
  created.append(...children);
  return created;
};
