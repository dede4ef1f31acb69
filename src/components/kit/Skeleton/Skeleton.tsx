import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/theme/colors';
import { Pulse } from './Pulse';

interface SkeletonProps {
  /** `Bone`s, laid out like the content that they stand for. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Keeps the place of content on its way. */
export const Skeleton = (props: SkeletonProps) => (
  <Pulse accessible role="progressbar" aria-busy aria-label="Cargando" {...props} />
);

interface BoneProps {
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

export const Bone = ({ width = '100%', height, borderRadius = 4, style }: BoneProps) => (
  <View style={[styles.bone, { width, height, borderRadius }, style]} />
);

const styles = StyleSheet.create({
  bone: { maxWidth: '100%', backgroundColor: Colors.GRAY_300 },
});
