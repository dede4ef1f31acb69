import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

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
}: ConfirmationTemplateProps) => (
  <View style={styles.page}>
    <CustomScrollView style={styles.body} contentContainerStyle={styles.content}>
      <View style={styles.icon}>{icon}</View>
      <Text category="t1" role="heading" style={styles.title}>
        {title}
      </Text>
      {firstBody}
      {secondBody}
    </CustomScrollView>
    <Button size="large" testID="confirmationButton" onPress={onPress}>
      {buttonLabel}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  body: { flex: 1 },
  page: {
    flex: 1,
    padding: 16,
    paddingTop: 24,
    backgroundColor: Colors.WHITE,
  },
  // In the middle where there is room, and else all of it within reach.
  content: { flexGrow: 1, justifyContent: 'center', paddingBottom: 16 },
  icon: { alignItems: 'center' },
  title: { marginTop: 25, marginBottom: 12, lineHeight: 30, textAlign: 'center' },
});
