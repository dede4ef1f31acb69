import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { Colors } from '@/theme/colors';
import { markAppWasOpening } from './firstOpening';
import { AsFinalClientData, AsSociaData, StepActionType } from './firstOpeningSteps';

interface FirstOpeningModalProps {
  isVisible: boolean;
  handleClose: () => void;
  navigation: TabScreenProps<HomeRoutes, 'Home'>['navigation'];
}

/** Welcomes whoever opens the app for the first time, and asks what she is here for. */
export const FirstOpeningModal = ({
  isVisible,
  handleClose,
  navigation,
}: FirstOpeningModalProps) => {
  const [page, setPage] = useState(0);
  const [steps, setSteps] = useState(AsFinalClientData);
  useEffect(() => void markAppWasOpening(), []);

  const step = steps[page - 1];
  const begin = (profile: typeof steps) => {
    setSteps(profile);
    setPage(1);
  };
  const goToAccount = () => {
    handleClose();
    navigation.navigate(Routes.Login);
  };

  return (
    <BottomSheetModal
      accessibilityLabel="Bienvenida"
      isVisible={isVisible}
      handleClose={handleClose}
    >
      {step ? (
        <Page
          testID="stepFlowComponent"
          title={step.title}
          text={step.content}
          page={page}
          handleClose={handleClose}
        >
          <Button
            size="large"
            testID="stepFlowAction"
            onPress={
              step.actionType === StepActionType.NEXT ? () => setPage(page + 1) : goToAccount
            }
          >
            {step.actionLabel}
          </Button>
        </Page>
      ) : (
        <Page
          testID="firstStepComponent"
          title="Bienvenid@ a Corvessa!"
          text="Para mejorar tu experiencia, cuéntanos cómo utilizarás nuestra App"
          page={0}
          handleClose={handleClose}
        >
          <Button
            appearance="filled-inv"
            size="large"
            testID="asSociaButton"
            onPress={() => begin(AsSociaData)}
          >
            Soy soci@
          </Button>
          <Button
            appearance="filled-inv"
            size="large"
            testID="asFinalClientButton"
            onPress={() => begin(AsFinalClientData)}
          >
            Soy cliente final
          </Button>
        </Page>
      )}
    </BottomSheetModal>
  );
};

interface PageProps {
  title: string;
  text: string;
  page: number;
  handleClose: () => void;
  testID: string;
  /** What she can choose here. */
  children: ReactNode;
}

const Page = ({ title, text, page, handleClose, testID, children }: PageProps) => (
  <View style={styles.page} testID={testID}>
    <Text category="t1" role="heading" testID="title" style={styles.text}>
      {title}
    </Text>
    <Text category="b3" testID="description" style={styles.text}>
      {text}
    </Text>
    <View style={styles.dots}>
      {[0, 1, 2].map((number) => (
        <View key={number} style={[styles.dot, number === page && styles.active]} />
      ))}
    </View>
    <View style={styles.choices}>{children}</View>
    <LinkButton
      label="Entrar como invitado"
      testID={page === 0 ? 'omitButton' : 'omitirFlowButton'}
      onPress={handleClose}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, padding: 24, paddingTop: 36 },
  text: { maxWidth: 400, textAlign: 'center' },
  dots: { flexDirection: 'row', gap: 8 },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: Colors.GRAY_400 },
  active: { backgroundColor: Colors.BRAND_PINK_500 },
  choices: { alignSelf: 'stretch', gap: 12, marginVertical: 8 },
});
