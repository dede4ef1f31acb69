import { createElement as e, type ReactElement } from 'react';
import { findIcon } from './findIcon';
import { icons } from './iconIndex';

const { renderToStaticMarkup: draw } = jest.requireActual<{
  renderToStaticMarkup: (element: ReactElement) => string;
}>('react-dom/server');

test.each([
  ['keeps its proportions', e(icons.Bookmark, { width: 14 }), ['width="14"', '"0 0 16 20"']],
  ['is white by itself', e(icons.Check, {}), ['stroke="#FFFFFF"', 'stroke-width="1.667"']],
  ['takes a line width', e(icons.Check, { strokeWidth: 2.5 }), ['stroke-width="2.5"']],
  ['ignores a line width', e(icons.ChevronLeft, { strokeWidth: 5 }), ['stroke-width="2"']],
  [
    'takes nothing empty',
    e(icons.ChevronRight, { color: '', strokeWidth: '' }),
    ['stroke="#1B497E"', 'stroke-width="2"'],
  ],
  ['has a size of its own', e(icons.Check2, {}), ['width="17"', 'height="12"', 'fill="#342F32"']],
  ['ignores its width', e(icons.PinV2, { width: 18, height: 18 }), ['width="24" height="24"']],
  [
    'is measured by size',
    e(icons.CursorClick, { width: 20, size: 24 }),
    ['width="24" height="24"'],
  ],
  ['ignores a colour', e(icons.Bookmark, { color: '#B71C12' }), ['stroke="#1B497E"']],
  ['passes on a view box', e(icons.ChevronUp2, { viewBox: '0 0 24 24' }), ['viewBox="0 0 24 24"']],
  ['leaves gaps', e(icons.XCircle, { color: '#B71C12' }), ['fill="#B71C12" fill-rule="evenodd"']],
  [
    'stands on a disc',
    e(icons.Peso, { backgroundColor: '#E98EBE' }),
    ['fill="#E98EBE"', 'stroke="#FFFFFF"'],
  ],
])('an icon %s', (_, icon, parts) => {
  const drawing = draw(icon);
  for (const part of parts) expect(drawing).toContain(part);
});

test('an icon that needs a colour shows nothing without it', () => {
  for (const icon of [icons.CircleInfo, icons.Trash, icons.StoreTabIcon]) {
    expect(draw(e(icon))).not.toMatch(/(stroke|fill)="#/);
  }
});

test('an icon is found by its whole name only, in any case', () => {
  expect(Object.keys(icons)).toHaveLength(130);
  expect(findIcon('chevronup')).toBe(icons.ChevronUp);
  expect(findIcon('CHEVRONUP')).toBe(icons.ChevronUp);
  expect(findIcon('bag')).toBe(icons.Bag);
  expect(findIcon('Chevron')).toBeUndefined();
});
