import { useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { textCategories } from '@/theme/textCategories';

const idOf = (name: string) => `${name}-error`;

/** For the field, so that screen readers tell what is wrong with it. */
export const explainedByError = (name: string): object => ({ 'aria-describedby': idOf(name) });

/** What is wrong with a field. Its room is kept free: nothing moves away under a finger. */
export const StepError = ({ name }: { name: string }) => {
  const message = useFormState({ name }).errors[name]?.message;
  return (
    <View style={styles.room}>
      {typeof message === 'string' && (
        <Text
          id={idOf(name)}
          testID="error-message-testID"
          category="b2"
          role="alert"
          style={styles.message}
        >
          {message}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  room: { minHeight: textCategories.b2.lineHeight, marginTop: 5 },
  message: { color: Colors.RED },
});
