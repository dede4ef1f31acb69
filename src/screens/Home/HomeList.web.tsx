import { type CSSProperties, Fragment } from 'react';
import { useLater } from '@/utils/useLater';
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

/** What is on the screen comes first. */
const Blocks = ({ blocks, renderBlock }: Pick<HomeListProps, 'blocks' | 'renderBlock'>) => {
  const isLater = useLater(100);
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
