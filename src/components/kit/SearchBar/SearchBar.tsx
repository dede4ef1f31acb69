import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Search } from '@/assets/icons/Search';
import { Button } from '@/components/kit/Button/Button';
import { Input } from '@/components/kit/Input/Input';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Colors } from '@/theme/colors';

interface SearchBarProps {
  placeholder: string;
  maxLength?: number;
  /** Finds by a number: phones show their digits, and nothing else is taken. */
  isNumeric?: boolean;
  /** Each new text. */
  handleOnChange?: (text: string) => void;
  /** The text, when the keyboard sends it. */
  onSubmitEditing?: (text: string) => void;
  /** The text, when "Buscar" is pressed. */
  onPressButton?: (text: string) => void;
  hideSearchButton?: boolean;
  /** Offers to empty the field. */
  showCleanButton?: boolean;
  /** "Limpiar" was pressed; `handleOnChange` has had the empty text. */
  onClean?: () => void;
  testID?: string;
}

/** Searches a list by name or number. */
export const SearchBar = ({
  placeholder,
  maxLength,
  isNumeric = false,
  handleOnChange,
  onSubmitEditing,
  onPressButton,
  hideSearchButton = false,
  showCleanButton = false,
  onClean,
  testID = 'search-bar-input',
}: SearchBarProps) => {
  const [text, setText] = useState('');
  const change = (typed: string) => {
    const next = isNumeric ? typed.replace(/\D/g, '') : typed;
    handleOnChange?.(next);
    setText(next);
  };
  return (
    <View style={styles.bar} testID="search-bar-view-container">
      <Input
        // Spoken after "Ingresar".
        label={placeholder.replace(/^Buscar (por )?/, '')}
        placeholder={placeholder}
        maxLength={maxLength}
        value={text}
        onChangeText={change}
        onSubmitEditing={() => onSubmitEditing?.(text)}
        returnKeyType="search"
        autoCorrect={false}
        keyboardType={isNumeric ? 'number-pad' : keyboardForNames}
        accessoryLeft={<Search width={18} height={18} color={Colors.GRAY_700} />}
        accessoryRight={
          showCleanButton &&
          text.trim() !== '' && (
            <LinkButton
              label="Limpiar"
              category="b12"
              hitSlop={25}
              onPress={() => {
                change('');
                onClean?.();
              }}
            />
          )
        }
        boxStyle={styles.field}
        testID={testID}
      />
      {!hideSearchButton && (
        <Button
          appearance="filled-second"
          style={styles.button}
          testID="search-bar-search-button"
          onPress={() => onPressButton?.(text)}
        >
          Buscar
        </Button>
      )}
    </View>
  );
};

/** Android's only keyboard that corrects no names. */
const keyboardForNames = Platform.OS === 'android' ? 'visible-password' : 'default';

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 48, gap: 8 },
  field: { flex: 1, minHeight: 48 },
  button: { width: 88, minHeight: 48 },
});
