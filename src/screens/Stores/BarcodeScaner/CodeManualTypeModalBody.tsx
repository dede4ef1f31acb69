import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { KeyboardIcon } from '@/assets/icons/KeyboardIcon';
import { Barcode } from '@/components/kit/Barcode/Barcode';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Divider } from '@/components/kit/Divider/Divider';
import { dropBlanks } from '@/components/kit/FormInput/FormInput';
import { Input } from '@/components/kit/Input/Input';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { sheetBody } from '@/theme/sheetPadding';

interface CodeManualTypeModalBodyProps {
  code: string;
  onChangeCode: (code: string) => void;
  /** Ends when the search has. */
  onSearch: (code: string) => Promise<void>;
}

const SAMPLE = '7501234567893';

/** For labels that no camera can read. */
export const CodeManualTypeModalBody = ({
  code,
  onChangeCode,
  onSearch,
}: CodeManualTypeModalBodyProps) => {
  const field = useRef<TextInput>(null);
  const [isMissing, setMissing] = useState(false);
  const [isSearching, setSearching] = useState(false);

  const search = async () => {
    if (isSearching) return;
    // A search for nothing finds anything.
    if (!code.trim()) {
      setMissing(true);
      return field.current?.focus();
    }
    setSearching(true);
    // Labels print a code in groups.
    await onSearch(dropBlanks(code));
    setSearching(false);
  };

  return (
    <CustomScrollView contentContainerStyle={styles.content}>
      <Divider />
      <Text category="b5" style={styles.explanation}>
        Escribe el código de barras como aparece en la etiqueta
      </Text>
      <View aria-hidden style={styles.sample}>
        <Barcode value={SAMPLE} height={48} />
        <Text category="b12" style={styles.digits}>
          {SAMPLE}
        </Text>
      </View>
      <Input
        ref={field}
        label="Código de barras"
        placeholder="Escribe el código de barras aquí"
        autoFocus
        keyboardType="number-pad"
        returnKeyType="search"
        status={isMissing ? 'danger' : 'primary'}
        accessoryRight={<KeyboardIcon width={24} height={24} color={Colors.GRAY_700} />}
        value={code}
        onChangeText={(text) => {
          onChangeCode(text);
          setMissing(false);
        }}
        onSubmitEditing={() => void search()}
      />
      <Button size="large" isLoading={isSearching} onPress={() => void search()}>
        Buscar producto
      </Button>
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 16 },
  explanation: { textAlign: 'center' },
  sample: { alignItems: 'center' },
  digits: { letterSpacing: 4, color: Colors.GRAY_800 },
});
