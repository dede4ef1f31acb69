import { type CSSProperties, Fragment, useEffect, useState } from 'react';
import { useLater } from '@/utils/useLater';
import { ProductsBlock } from './HomeBlock';
import type { HomeListProps } from './homeListTypes';

/** The browser scrolls by itself, and needs no help with a page of this length. */
export const HomeList = ({
  header,
  strip,
  notice,
  blocks,
  renderBlock,
  placeholder,
  onScroll,
}: HomeListProps) => (
  <div style={scrolling} onScroll={onScroll}>
    {header}
    {strip && <div style={inSight}>{strip}</div>}
    {notice}
    {blocks.length > 0 ? <Blocks blocks={blocks} renderBlock={renderBlock} /> : placeholder}
  </div>
);

/**
 * What is on the screen comes first. The rest comes in one piece: products that arrived by themselves
 * would push away what somebody is about to press.
 */
const Blocks = ({ blocks, renderBlock }: Pick<HomeListProps, 'blocks' | 'renderBlock'>) => {
  const [hasProducts, setProducts] = useState(false);
  useEffect(() => void ProductsBlock.bring().then(() => setProducts(true)), []);
  const isLater = useLater(100, hasProducts);
  return (isLater ? blocks : blocks.slice(0, 1)).map((block) => (
    <Fragment key={block.position}>{renderBlock(block)}</Fragment>
  ));
};

const scrolling: CSSProperties = {
  flex: 1,
  minHeight: 0,
  display: 'flex',
  flexDirection: 'column',
  overflowY: 'auto',
  paddingBottom: 24,
};
const inSight: CSSProperties = { position: 'sticky', top: 0, zIndex: 1, background: 'white' };
