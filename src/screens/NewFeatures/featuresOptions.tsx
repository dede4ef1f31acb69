import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Plus } from '@/assets/icons/Plus';
import { remoteConfigs } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';

interface FeatureOption {
  label: string;
  value: 'staticHtml' | 'more';
  icon: ReactNode;
  isAvailable: boolean;
  /** The page about it. */
  html?: string;
}

/** What is new in the app, and a promise of more. */
export const getFeaturesOptions = (): FeatureOption[] => [
  ...remoteConfigs
    .newFeatures()
    .filter(({ status }) => status === true)
    .map(
      ({ title, icon_url, content_url }): FeatureOption => ({
        label: title,
        value: 'staticHtml',
        icon: <Image source={{ uri: icon_url }} resizeMode="contain" style={styles.icon} />,
        isAvailable: true,
        html: content_url,
      }),
    ),
  {
    label: 'Y más...',
    value: 'more',
    icon: <Plus width={20} height={20} color={Colors.GRAY_500} />,
    isAvailable: false,
  },
];

const styles = StyleSheet.create({ icon: { width: 30, height: 30 } });
