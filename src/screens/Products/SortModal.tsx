import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Radio } from '@/components/kit/Radio/Radio';
import type { SortOption } from '@/domain/search';
import { sortValueOptions } from '@/domain/searchRequest';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { sheetBody } from '@/theme/sheetPadding';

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
      title="Ordenar por"
    >
      <View style={styles.content}>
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
  content: sheetBody,
  options: { marginBottom: 16, gap: 4 },
});
