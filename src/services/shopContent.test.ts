import { readHome } from './shopContent';

test('a broken block takes nothing else of home away', () => {
  const banner = { block_banner: { image: 'verano.jpg' } };
  const slider = { items: [{ image: 'cintillo.jpg' }] };
  const answer = [
    null,
    { position: 2, content: { block_products: 'pronto' } },
    { position: 3, content: { block_products: [null, { section: null, products: {} }] } },
    { position: 4, content: { block_slider: { items: [null, ...slider.items] } } },
    { position: 5, content: banner },
  ];
  // As it comes from the network, whatever the types promise.
  const { blocks } = readHome(JSON.parse(JSON.stringify({ blocks: answer })));
  expect(blocks).toEqual([
    { position: 2, content: {} },
    { position: 3, content: {} },
    { position: 4, content: { block_slider: slider } },
    { position: 5, content: banner },
  ]);
});
