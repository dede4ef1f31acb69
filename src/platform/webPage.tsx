import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { Colors } from '@/theme/colors';
import { allowCameraInPages } from './cameraPermission';
import { followPageLink, isForPage } from './webPageLinks';
import type { WebPageProps } from './webPageTypes';

const ANY_ORIGIN = ['*'];
const fixedSize = { setBuiltInZoomControls: false, textZoom: 100 };

/** A page inside the app, which leads wherever `mayOpen` lets it. */
export const WebPage = ({
  url,
  html,
  baseUrl,
  title,
  onAddressChange,
  mayOpen = () => true,
  script = '',
  onMessage,
  allowsLocation = false,
  allowsCamera = false,
  isPrivate = false,
  hasFixedSize = false,
  onLoad,
  onFail,
}: WebPageProps) => {
  const page = useRef<WebView<object>>(null);
  const wasShown = useRef(false);
  const isAsked = useCameraQuestion(allowsCamera);
  if (!isAsked) return null;
  return (
    <WebView<object>
      ref={page}
      style={styles.page}
      source={html === undefined ? { uri: url } : { html, baseUrl }}
      accessibilityLabel={title}
      originWhitelist={ANY_ORIGIN}
      {...(hasFixedSize && fixedSize)}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      geolocationEnabled={allowsLocation}
      // Android would hand over the camera that she has allowed for scanning, without a question.
      mediaCapturePermissionGrantType={allowsCamera ? 'prompt' : 'deny'}
      downloadingMessage="Descargando"
      lackPermissionToDownloadMessage="Se necesita permiso de almacenamiento para poder descargar el archivo."
      overScrollMode="never"
      // Else a page on an iPhone stops as soon as the finger is lifted. A word for it ends the app on Android.
      decelerationRate={0.998}
      // Else Android opens new windows in its browser, where nobody is signed in. An iPhone never does.
      setSupportMultipleWindows={false}
      // Some pages stand in a screen that scrolls itself.
      nestedScrollEnabled
      incognito={isPrivate}
      cacheEnabled={!isPrivate}
      cacheMode={isPrivate ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
      // Android may call the first one late, so the second one makes sure.
      injectedJavaScriptBeforeContentLoaded={bridge}
      injectedJavaScript={`${bridge}\n${script}\ntrue;`}
      // iPhones run no script unless somebody listens.
      onMessage={({ nativeEvent: { url: sender, data } }) => {
        if (originOf(sender) === originOf(url ?? baseUrl)) onMessage?.(data);
      }}
      onShouldStartLoadWithRequest={(request) => {
        if (!isForPage(request.url)) {
          followPageLink(request);
          return false;
        }
        // What a page embeds, a video for instance, leads nowhere.
        return request.isTopFrame === false || mayOpen(request.url);
      }}
      onNavigationStateChange={(state) => onAddressChange?.(state.url)}
      onLoad={({ nativeEvent: { url: shown } }) => {
        if (!isForPage(shown)) return;
        wasShown.current = true;
        onLoad?.();
      }}
      onError={({ nativeEvent: { url: failed } }) => {
        // Android doesn't wait long for an answer, and then tries to show the link as a page.
        if (wasShown.current && !isForPage(failed)) page.current?.goBack();
        else onFail?.();
      }}
      // Later on, the page's own servers explain themselves.
      onHttpError={() => wasShown.current || onFail?.()}
      // Systems short of memory end the page of an app that waits, and leave it white.
      onRenderProcessGone={() => onFail?.()}
      onContentProcessDidTerminate={() => onFail?.()}
      renderError={() => <View style={[StyleSheet.absoluteFill, styles.page]} />}
    />
  );
};

/** Whether she has been asked for the camera, where the page needs one. It opens whatever she says. */
const useCameraQuestion = (isNeeded: boolean) => {
  const [isAsked, setAsked] = useState(!isNeeded);
  useEffect(() => {
    const open = () => setAsked(true);
    if (isNeeded) allowCameraInPages().then(open, open);
  }, [isNeeded]);
  return isAsked;
};

/** A page without a window around it posts to itself. What it tells is passed on to the app. */
const bridge = `
if (!window.tellsApp) {
  window.tellsApp = true;
  window.addEventListener('message', (event) => {
    const isOwn = event.origin === location.origin && typeof event.data === 'string';
    if (isOwn) window.ReactNativeWebView.postMessage(event.data);
  });
}
true;`;

/** "null" for a page that has no address. */
const originOf = (address = '') => {
  try {
    return new URL(address).origin;
  } catch {
    return 'null';
  }
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.WHITE } });
