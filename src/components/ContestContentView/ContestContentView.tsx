import { StyleSheet, View } from 'react-native';
import { Message } from '@/components/Message/Message';
import { WebPage } from '@/platform/webPage';
import { Colors } from '@/theme/colors';
import { isSamePage, isTrustedPage, openLink } from '@/utils/links';

/** One remote page, always fresh. Whatever it leads to opens outside the app. */
export const ContestContentView = ({ url }: { url: string }) => {
  if (!isTrustedPage(url)) {
    return (
      <Message
        title="Contenido no disponible"
        text="Inténtalo de nuevo más tarde."
        style={styles.page}
      />
    );
  }

  const mayOpen = (address: string) => {
    if (isSamePage(address, url)) return true;
    void openLink(address);
    return false;
  };

  return (
    <View style={styles.page}>
      <WebPage key={url} url={url} title="Contenido" isPrivate mayOpen={mayOpen} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: {
    flex: 1,
    width: '100%',
    backgroundColor: Colors.WHITE,
    boxShadow: `0 2px 4px ${Colors.BLACK_TRANSPARENT_150}`,
  },
});
