import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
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
  <View style={ConfirmationStyles.page}>
    <View style={ConfirmationStyles.top} />
    <View style={ConfirmationStyles.content}>
      <View style={ConfirmationStyles.icon}>{icon}</View>
      <Text category="t1" role="heading" style={ConfirmationStyles.title}>
        {title}
      </Text>
      {firstBody}
      {secondBody}
    </View>
    <Button size="large" testID="confirmationButton" onPress={onPress}>
      {buttonLabel}
    </Button>
  </View>
);

export const ConfirmationStyles = StyleSheet.create({
  page: {
    flex: 1,
    padding: 16,
    paddingTop: 24,
    backgroundColor: Colors.WHITE,
  },
  top: { flex: 0.2 },
  content: { flex: 3, justifyContent: 'center' },
  icon: { alignItems: 'center' },
  title: { marginTop: 25, marginBottom: 12, lineHeight: 30, textAlign: 'center' },
});
