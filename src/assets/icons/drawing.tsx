import type { ReactElement } from 'react';
import { Colors } from '@/theme/colors';
import { Circle, Path, Svg, type SvgProps } from './svg';

/** What a screen may ask of an icon. Each icon reads those that mean something to it. */
export type IconProps = {
  width?: number;
  height?: number;
  /** Width and height, for the icons that have no other measure. */
  size?: number;
  color?: string;
  strokeWidth?: number | string;
  backgroundColor?: string;
  strokeColor?: string;
};

export type Icon = (props: IconProps) => ReactElement;

type Size = readonly [width: number, height: number];

type Look = {
  /** The space in which the art is drawn. */
  box?: Size;
  /** The art keeps its own units; the canvas only frames it. */
  unscaled?: true;
  /** The icon's size when the caller names none; else that of its box. */
  canvas?: Size;
  /** The paint when the caller names none. */
  color?: string;
  /** The only paint, whatever the caller asks. */
  paint?: string;
  strokeWidth?: number;
};

type LineLook = Look & {
  /** The caller may choose the width of the lines. */
  adjustable?: true;
};

const GRID: Size = [24, 24];
const LINE = 1.75;

const frame = (look: Look, { width, height }: IconProps) => {
  const box = look.box ?? GRID;
  const canvas = look.canvas ?? box;
  return {
    width: width ?? canvas[0],
    height: height ?? canvas[1],
    viewBox: look.unscaled ? undefined : `0 0 ${box[0]} ${box[1]}`,
    fill: 'none',
  };
};

const paintOf = (look: Look, { color }: IconProps) =>
  look.paint ?? (color || look.color || Colors.TEXT_BLACK_500);

const Lines = ({ d, paint, width }: { d: string; paint: string; width: number | string }) => (
  <Path d={d} stroke={paint} strokeWidth={width} strokeLinecap="round" strokeLinejoin="round" />
);

/** An icon of lines; on the common grid and in the common width unless its look says otherwise. */
export const lineIcon =
  (lines: string, look: LineLook = {}): Icon =>
  (props) => {
    const width = (look.adjustable && props.strokeWidth) || look.strokeWidth || LINE;
    return (
      <Svg {...frame(look, props)}>
        <Lines d={lines} paint={paintOf(look, props)} width={width} />
      </Svg>
    );
  };

/** An icon of filled areas; where outlines nest, paint and gap alternate. */
export const areaIcon =
  (areas: string, look: Look = {}): Icon =>
  (props) => {
    const paint = paintOf(look, props);
    const outline = look.strokeWidth && { stroke: paint, strokeWidth: look.strokeWidth };
    return (
      <Svg {...frame(look, props)}>
        <Path d={areas} fill={paint} fillRule="evenodd" {...outline} />
      </Svg>
    );
  };

/** The lines of an icon on a filled disc. */
export const discIcon =
  (lines: string, { canvas = [56, 56], strokeWidth = LINE }: Look = {}): Icon =>
  ({ width = canvas[0], height = canvas[1], backgroundColor, color, strokeColor }) => (
    <Svg width={width} height={height} viewBox="-10 -10 44 44" fill="none">
      <Circle cx={12} cy={12} r={22} fill={backgroundColor ?? Colors.BRAND_PINK_500} />
      <Lines d={lines} paint={strokeColor ?? color ?? Colors.WHITE} width={strokeWidth} />
    </Svg>
  );

/** The lines of an icon inside a ring. */
export const ringIcon =
  (lines: string): Icon =>
  ({ width = 48, height = 48, color = Colors.PINK }) => (
    <Svg width={width} height={height} viewBox="-9 -9 42 42" fill="none">
      <Circle cx={12} cy={12} r={20} stroke={color} strokeWidth={LINE} />
      <Lines d={lines} paint={color} width={LINE} />
    </Svg>
  );

/** An icon of one fixed paint that hands all its properties to the canvas. */
export const canvasIcon =
  (art: { paint: string; lines?: string; areas?: string; box?: Size }) => (props: SvgProps) => (
    <Svg {...frame({ ...art, unscaled: true }, {})} {...props}>
      {art.areas && <Path d={art.areas} fill={art.paint} fillRule="evenodd" />}
      {art.lines && <Lines d={art.lines} paint={art.paint} width={2} />}
    </Svg>
  );
