import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { Text } from '@/components/kit/Text/Text';
import { openOutside } from '@/utils/links';
import { html } from './pages/termsOfUse';

/** The terms that members accept, for a sheet that fills the screen. */
export const TermsAndConditionsView = () => {
  const [terms] = useState(html);
  return (
    <View testID="termsAndConditionsID" style={styles.view}>
      <Text category="t2" role="heading" style={styles.title}>
        Términos y condiciones
      </Text>
      <EmbeddedPage
        html={terms}
        title="Términos y condiciones"
        mayOpen={(address) => address === 'about:blank' || openOutside(address)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  view: { flex: 1 },
  // Beside the button that closes the sheet.
  title: { paddingTop: 24, paddingBottom: 12, paddingLeft: 20, paddingRight: 56 },
});
