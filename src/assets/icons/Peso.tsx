import { type IconProps, lineIcon } from './drawing';
import { PesoWithBackground, pesoLines } from './PesoWithBackground';

const Sign = lineIcon(pesoLines);

export const Peso = (props: IconProps) =>
  props.backgroundColor ? <PesoWithBackground {...props} /> : <Sign {...props} />;
