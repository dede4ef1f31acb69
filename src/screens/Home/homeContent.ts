import type { HomeBlock, HomeData, SliderBlock } from '@/domain/content';

export interface ListedBlock extends HomeBlock {
  /** The block at the very top has no margin, and its slider the plain size. */
  isFirst: boolean;
}

const isStrip = ({ content: { block_slider } }: HomeBlock) =>
  block_slider?.items.some(({ image }) => /[cC]intillo/.test(image ?? '')) ?? false;

/** Home's blocks in the shop's order. The first slider made of strips stays in sight above them. */
export const arrangeHome = ({
  blocks = [],
}: Partial<HomeData>): { strip?: SliderBlock; blocks: ListedBlock[] } => {
  const strip = blocks.find(isStrip);
  return {
    strip: strip?.content.block_slider,
    blocks: blocks
      .map((block, index) => ({ ...block, isFirst: index === 0 }))
      .filter(({ position }) => position !== strip?.position),
  };
};
