import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { isSamePage, openOutside } from '@/utils/links';
import { html as noticeOfPrivacy } from './noticeOfPrivacy';
import { html as termsOfUse } from './termsOfUse';

const texts = {
  privacy: { title: 'Aviso de privacidad', source: noticeOfPrivacy, testID: 'privacyNoticeID' },
  terms: { title: 'Términos y condiciones', source: termsOfUse, testID: 'termsAndConditionsID' },
};

interface LegalTextSheetProps {
  text: keyof typeof texts;
  isVisible: boolean;
  handleClose: () => void;
}

/** A legal text over whatever asks her to agree to it. */
export const LegalTextSheet = ({ text, isVisible, handleClose }: LegalTextSheetProps) => {
  const { height } = useWindowDimensions();
  const { title, testID } = texts[text];
  return (
    <BottomSheetModal
      accessibilityLabel={title}
      isVisible={isVisible}
      handleClose={handleClose}
      onBackdropPress={handleClose}
      showCloseButton
    >
      <View testID={testID} style={[styles.text, { height: height * 0.85 }]}>
        <LegalText text={text} />
      </View>
    </BottomSheetModal>
  );
};

/** Made anew at every opening: the terms name what holds at that moment. */
const LegalText = ({ text }: Pick<LegalTextSheetProps, 'text'>) => {
  const { title, source } = texts[text];
  return <EmbeddedPage title={title} html={source()} mayOpen={mayOpen} />;
};

const mayOpen = (address: string) => isSamePage(address, 'about:blank') || openOutside(address);

// Below the close button.
const styles = StyleSheet.create({ text: { paddingTop: 56 } });
