import { StyleSheet, View } from 'react-native';
import { Shoe } from '@/assets/icons/Shoe';
import { TShirt } from '@/assets/icons/TShirt';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface NoImageProps {
  isFootwear?: boolean;
  iconSize?: number;
  hideLabel?: boolean;
  testID?: string;
}

/** Stands where a product has no picture, and fills that place. */
export const NoImage = ({ isFootwear, iconSize = 100, hideLabel, testID }: NoImageProps) => {
  const Icon = isFootwear ? Shoe : TShirt;
  return (
    <View style={styles.box} testID={testID}>
      <Icon width={iconSize} height={iconSize} color={Colors.GRAY_500} />
      {!hideLabel && (
        <Text category="t2" style={styles.label}>
          No hay imagen disponible
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.GRAY_200,
  },
  label: { color: Colors.GRAY_500, textAlign: 'center' },
});
