import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { Colors } from '@/theme/colors';
import type { WebPageProps } from './webPageTypes';

const ANY_ORIGIN = ['*'];

/** A page inside the app, which leads wherever `mayOpen` lets it. */
export const WebPage = ({
  url,
  title,
  onAddressChange,
  mayOpen = () => true,
  isPrivate = false,
}: WebPageProps) => (
  <WebView
    style={styles.page}
    source={{ uri: url }}
    aria-label={title}
    originWhitelist={ANY_ORIGIN}
    setBuiltInZoomControls={false}
    allowsFullscreenVideo
    overScrollMode="never"
    incognito={isPrivate}
    cacheEnabled={!isPrivate}
    cacheMode={isPrivate ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
    startInLoadingState
    // What a page embeds, a video for instance, leads nowhere.
    onShouldStartLoadWithRequest={(request) => request.isTopFrame === false || mayOpen(request.url)}
    onNavigationStateChange={(state) => onAddressChange?.(state.url)}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.WHITE } });
