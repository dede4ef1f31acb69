import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { Text } from '@/components/kit/Text/Text';
import { isSamePage, openOutside } from '@/utils/links';
import { html as noticeOfPrivacy } from './noticeOfPrivacy';
import { html as termsOfUse } from './termsOfUse';

const texts = {
  privacy: { source: noticeOfPrivacy, testID: 'privacyNoticeID' },
  terms: { source: termsOfUse, testID: 'termsAndConditionsID' },
};

/** Made anew at every opening: the terms name what holds at that moment. */
export const LegalText = ({ text, title }: { text: keyof typeof texts; title: string }) => {
  const { source, testID } = texts[text];
  const [html] = useState(source);
  return (
    <View testID={testID} style={styles.view}>
      <Text category="t2" role="heading" style={styles.title}>
        {title}
      </Text>
      <EmbeddedPage title={title} html={html} mayOpen={mayOpen} />
    </View>
  );
};

const mayOpen = (address: string) => isSamePage(address, 'about:blank') || openOutside(address);

const styles = StyleSheet.create({
  view: { flex: 1 },
  // Beside the button that closes the sheet.
  title: { paddingTop: 24, paddingBottom: 12, paddingLeft: 20, paddingRight: 56 },
});
