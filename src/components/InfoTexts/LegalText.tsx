import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { isSamePage, openOutside } from '@/utils/links';
import { html as noticeOfPrivacy } from './noticeOfPrivacy';
import { html as returnPolicies } from './returnPolicies';
import { html as termsOfUse } from './termsOfUse';

const texts = {
  privacy: { source: noticeOfPrivacy, testID: 'privacyNoticeID' },
  returns: { source: returnPolicies, testID: 'returnPoliciesID' },
  terms: { source: termsOfUse, testID: 'termsAndConditionsID' },
};

/** Made anew at every opening: the terms name what holds at that moment. */
export const LegalText = ({ text, title }: { text: keyof typeof texts; title: string }) => {
  const { source, testID } = texts[text];
  const [html] = useState(source);
  return (
    <View testID={testID} style={styles.view}>
      <View testID="largeTextRenderID" style={styles.view}>
        <EmbeddedPage title={title} html={html} mayOpen={mayOpen} />
      </View>
    </View>
  );
};

const mayOpen = (address: string) => isSamePage(address, 'about:blank') || openOutside(address);

const styles = StyleSheet.create({
  view: { flex: 1 },
});
