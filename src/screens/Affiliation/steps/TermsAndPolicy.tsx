import { StyleSheet, View } from 'react-native';
import { LegalTextSheet } from '@/components/InfoTexts/LegalTextSheet';
import { FormCheckbox } from '@/components/kit/FormCheckbox/FormCheckbox';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { useSheets } from '@/utils/useSheets';
import { personalInfoValidators } from '@/utils/validationRules';

/** What she agrees to with a new account; both texts can be read here. */
export const TermsAndPolicy = () => {
  const { sheet, showSheet, closeSheet } = useSheets<'privacy' | 'terms'>();
  return (
    <>
      <FormCheckbox
        name="terms_and_conditions_accepted"
        validationRules={personalInfoValidators.termsAndConditions}
        testID="checkBoxID"
      >
        <View style={styles.label}>
          <Text category="b2">Al crear una cuenta, aceptas el </Text>
          <LinkButton
            label="Aviso de Privacidad "
            underline
            hitSlop={2}
            testID="togglePrivacyNoticeID"
            onPress={() => showSheet('privacy')}
          />
          <Text category="b2">y los </Text>
          <LinkButton
            label="Términos y Condiciones."
            underline
            hitSlop={2}
            testID="toggleTermsAndConditionsID"
            onPress={() => showSheet('terms')}
          />
        </View>
      </FormCheckbox>
      {(['privacy', 'terms'] as const).map((text) => (
        <LegalTextSheet
          key={text}
          text={text}
          isVisible={sheet === text}
          handleClose={() => closeSheet(text)}
        />
      ))}
    </>
  );
};

const styles = StyleSheet.create({ label: { flexDirection: 'row', flexWrap: 'wrap' } });
