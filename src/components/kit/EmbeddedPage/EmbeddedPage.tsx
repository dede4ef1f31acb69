import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Failure } from '@/components/kit/Message/Failure';
import { WebPage } from '@/platform/webPage';
import type { WebPageProps } from '@/platform/webPageTypes';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';

interface EmbeddedPageProps {
  /** Asked when she wants to try again after a failure. With false, the page isn't opened. */
  mayReopen?: () => Promise<boolean>;
}

/**
 * Fills its place with a web page, or with one of our own: on its way, out of reach, or there. Give
 * it the address as `key` where that can change. With `onFail` nothing offers to try again.
 *
 *   <EmbeddedPage url={mapUrl} title="Mapa" allowsLocation onMessage={(text) => …} />
 */
export const EmbeddedPage = ({ mayReopen, ...page }: WebPageProps & EmbeddedPageProps) => {
  const [status, setStatus] = useState<Status>(Status.LOADING);
  // Android reports a failed page as loaded, too, and its failure at once after that.
  const tellLoaded = useEffectEvent(() => page.onLoad?.());
  useEffect(() => {
    if (status === Status.SUCCESS) tellLoaded();
  }, [status]);
  const reopen = async () => {
    if (mayReopen) {
      setStatus(Status.IDLE);
      if (!(await mayReopen())) return setStatus(Status.FAILED);
    }
    setStatus(Status.LOADING);
  };
  if (status === Status.FAILED) {
    return (
      <Failure
        title="No pudimos abrir la página"
        onRetry={() => void reopen()}
        style={styles.page}
      />
    );
  }
  return (
    <View style={styles.page}>
      {status !== Status.IDLE && (
        <WebPage
          {...page}
          onLoad={() => setStatus(Status.SUCCESS)}
          onFail={page.onFail ?? (() => setStatus(Status.FAILED))}
        />
      )}
      {status !== Status.SUCCESS && (
        <View style={[StyleSheet.absoluteFill, styles.waiting]}>
          <ActivityIndicator />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', backgroundColor: Colors.WHITE },
  waiting: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.WHITE },
});
