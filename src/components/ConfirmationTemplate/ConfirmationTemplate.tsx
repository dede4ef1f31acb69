import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { useSpoken } from '@/components/kit/Text/useSpoken';

interface ConfirmationTemplateProps {
  icon: ReactNode;
  title: string;
  firstBody: ReactNode;
  secondBody?: ReactNode;
  buttonLabel: string;
  onPress: () => void;
}

/** The page that closes a flow: how it ended, and the one way on. */
export const ConfirmationTemplate = ({
  icon,
  title,
  firstBody,
  secondBody,
  buttonLabel,
  onPress,
}: ConfirmationTemplateProps) => {
  // She has pressed something else, and waits for it.
  useSpoken(title, true);
  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <Button size="large" testID="confirmationButton" onPress={onPress}>
          {buttonLabel}
        </Button>
      }
    >
      <View style={styles.icon}>{icon}</View>
      <Text category="t1" role="heading" style={styles.title}>
        {title}
      </Text>
      {firstBody}
      {secondBody}
    </Screen>
  );
};

const styles = StyleSheet.create({
  // In the middle where there is room, and else all of it within reach.
  content: { justifyContent: 'center', paddingTop: 24 },
  icon: { alignItems: 'center' },
  title: { marginTop: 25, marginBottom: 12, lineHeight: 30, textAlign: 'center' },
});
