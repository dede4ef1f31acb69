import { StyleSheet } from 'react-native';
import type { Icon } from '@/assets/icons/drawing';
import { IconButton } from '@/components/kit/IconButton/IconButton';
import { Colors } from '@/theme/colors';

interface HeaderButtonProps {
  label: string;
  icon: Icon;
  onPress: () => void;
}

export const HeaderButton = ({ icon: Icon, ...props }: HeaderButtonProps) => (
  <IconButton {...props} style={styles.button}>
    <Icon width={15} height={15} color={Colors.BRAND_BLUE_500} />
  </IconButton>
);

const styles = StyleSheet.create({
  button: { marginRight: 8 },
});
