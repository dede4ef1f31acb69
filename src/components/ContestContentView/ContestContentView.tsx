import { StyleSheet, View } from 'react-native';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { Message } from '@/components/kit/Message/Message';
import { Colors } from '@/theme/colors';
import { isSamePage, isTrustedPage, openOutside } from '@/utils/links';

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

  return (
    <View style={styles.page}>
      <EmbeddedPage
        key={url}
        url={url}
        title="Contenido"
        isPrivate
        mayOpen={(address) => isSamePage(address, url) || openOutside(address)}
      />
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
