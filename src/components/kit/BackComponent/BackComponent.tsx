import { StyleSheet } from 'react-native';
import { ChevronLeft } from '@/assets/icons/ChevronLeft';
import { HeaderText } from '@/components/kit/HeaderText/HeaderText';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface BackComponentProps {
  navigation: { goBack: () => void };
  title?: string;
  /** Only the title is left. */
  disabled?: boolean;
  onGoBack?: () => void;
}

/** The way back, and where one is. */
export const BackComponent = ({
  navigation,
  title = '',
  disabled = false,
  onGoBack = navigation.goBack,
}: BackComponentProps) => (
  <Touchable
    role="button"
    aria-label={title ? `Volver, ${title}` : 'Volver'}
    testID="backComponentPressID"
    style={styles.control}
    hitSlop={20}
    disabled={disabled}
    onPress={onGoBack}
  >
    {!disabled && <ChevronLeft color={Colors.TEXT_BLACK_500} />}
    {title !== '' && <HeaderText title={title} />}
  </Touchable>
);

const styles = StyleSheet.create({
  control: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    paddingLeft: 4,
  },
});
