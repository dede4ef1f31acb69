import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Radio } from '@/components/kit/Radio/Radio';
import { Text } from '@/components/kit/Text/Text';
import type { SortOption } from '@/domain/search';
import { sortValueOptions } from '@/domain/searchRequest';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { sheetPadding } from '@/theme/sheetPadding';

interface SortModalProps {
  isVisible: boolean;
  handleClose: () => void;
  selectedOption: SortOption;
  onSelectSortOption: (option: SortOption) => void;
  onSubmit: () => void;
}

export const SortModal = ({
  isVisible,
  handleClose,
  selectedOption,
  onSelectSortOption,
  onSubmit,
}: SortModalProps) => {
  const isSocia = useSelector(selectUserIsSocia);
  return (
    <BottomSheetModal
      isVisible={isVisible}
      handleClose={handleClose}
      showCloseButton
      accessibilityLabel="Ordenar por"
    >
      <View style={styles.content}>
        <Text category="t2" role="heading">
          Ordenar por
        </Text>
        <View role="radiogroup" aria-label="Ordenar por" style={styles.options}>
          {sortValueOptions(isSocia).map((option) => (
            <Radio
              key={option.id}
              checked={option.id === selectedOption.id}
              onPress={() => onSelectSortOption(option)}
            >
              {option.label}
            </Radio>
          ))}
        </View>
        <Button size="large" testID="acceptFormButtonID" onPress={onSubmit}>
          Guardar
        </Button>
      </View>
    </BottomSheetModal>
  );
};

const styles = StyleSheet.create({
  content: sheetPadding,
  options: { marginVertical: 16, gap: 4 },
});
