import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { Colors } from '@/theme/colors';
import type { WebPageProps } from './webPageTypes';

const ANY_ORIGIN = ['*'];

/** A page inside the app, which may lead wherever it wants. */
export const WebPage = ({ url, title, onAddressChange }: WebPageProps) => (
  <WebView
    style={styles.page}
    source={{ uri: url }}
    aria-label={title}
    originWhitelist={ANY_ORIGIN}
    setBuiltInZoomControls={false}
    startInLoadingState
    onNavigationStateChange={(state) => onAddressChange?.(state.url)}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.WHITE } });
