import { StyleSheet, View } from 'react-native';
import { Circle, G, Path, Svg, Text } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';
import { Fonts } from '@/theme/fonts';
import { type MeasuringDrawing, measuringPictures } from './measuringPictures';

const SIDE = 320;

/** Shows where the tape lies. */
export const MeasuringPicture = ({ name, label }: { name: string; label: string }) => {
  const drawing = measuringPictures[name];
  return (
    drawing && (
      <View accessible role="img" aria-label={label} style={styles.frame}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${SIDE} ${SIDE}`} fill="none">
          {drawing.shapes.map((shape) => (
            <Path
              key={shape}
              d={shape}
              fill={Colors.BRAND_BLUE_100}
              stroke={Colors.BRAND_BLUE_500}
              strokeWidth={2}
              strokeLinejoin="round"
            />
          ))}
          {drawing.details && (
            <Path
              d={drawing.details}
              stroke={Colors.BRAND_BLUE_300}
              strokeWidth={2}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          )}
          {drawing.measures.map((measure) => (
            <Measure key={measure.name} {...measure} />
          ))}
          {drawing.letters?.map(({ text, at: [x, y] }) => (
            <Label key={text} text={text} x={x} y={y} size={18} />
          ))}
        </Svg>
      </View>
    )
  );
};

const Measure = ({ name, from, to }: MeasuringDrawing['measures'][number]) => {
  const isUpright = Math.abs(to[0] - from[0]) < Math.abs(to[1] - from[1]);
  const middle = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2] as const;
  const place = isUpright
    ? { x: middle[0], y: middle[1] - 5, transform: `rotate(-90 ${middle[0]} ${middle[1]})` }
    : { x: middle[0], y: middle[1] - 5 };
  return (
    <G>
      <Path
        d={`M${from}L${to}`}
        stroke={Colors.BRAND_PINK_500}
        strokeWidth={2}
        strokeDasharray="5 4"
      />
      {[from, to].map(([x, y]) => (
        <Circle key={`${x} ${y}`} cx={x} cy={y} r={3.5} fill={Colors.BRAND_PINK_500} />
      ))}
      <Label {...place} text={name} />
    </G>
  );
};

interface LabelProps {
  text: string;
  x: number;
  y: number;
  size?: number;
  transform?: string;
}

/** On a light edge, so that lines below it don't cross it out. */
const Label = ({ text, size = 12, ...place }: LabelProps) =>
  [{ stroke: Colors.WHITE, strokeWidth: 4 }, {}].map((edge) => (
    <Text
      key={edge.stroke ?? 'text'}
      {...place}
      {...edge}
      fill={Colors.BRAND_PINK_600}
      fontFamily={Fonts.BOLD.fontFamily}
      fontSize={size}
      fontWeight="bold"
      strokeLinejoin="round"
      textAnchor="middle"
    >
      {text}
    </Text>
  ));

const styles = StyleSheet.create({
  frame: { width: '100%', maxWidth: 420, aspectRatio: 1, alignSelf: 'center' },
});
