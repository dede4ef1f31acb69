import { StyleSheet, View } from 'react-native';
import { Search } from '@/assets/icons/Search';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { Input } from '@/components/kit/Input/Input';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { MAX_SEARCH_PRODUCT_LENGTH } from '@/config/constants';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';

interface SearchFieldProps {
  text: string;
  onChange: (text: string) => void;
  onClear: () => void;
  onSubmit: () => void;
  onClose: () => void;
}

export const SearchField = ({ text, onChange, onClear, onSubmit, onClose }: SearchFieldProps) => (
  <View style={styles.bar}>
    <Input
      label="producto o ID"
      placeholder="Buscar producto o ID"
      autoFocus
      autoCorrect={false}
      returnKeyType="search"
      maxLength={MAX_SEARCH_PRODUCT_LENGTH}
      value={text}
      onChangeText={onChange}
      onSubmitEditing={onSubmit}
      accessoryLeft={<Search width={20} height={20} color={Colors.GRAY_700} />}
      accessoryRight={
        <View style={styles.actions}>
          {text.trim() !== '' && <LinkButton label="Limpiar" hitSlop={12} onPress={onClear} />}
          <CloseButton iconSize={12} color={Colors.TEXT_BLACK_500} onPress={onClose} />
        </View>
      }
    />
  </View>
);

const styles = StyleSheet.create({
  bar: { ...column, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 20 },
});
