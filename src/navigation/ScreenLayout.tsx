import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Failure } from '@/components/kit/Message/Failure';
import { ScrollArea } from '@/components/kit/ScrollArea/ScrollArea';
import { reloadHome } from '@/state/home/homeOperations';
import { stateStore } from '@/state/store';
import { Colors } from '@/theme/colors';
import { CrashReporter } from '@/utils/crashReporter';

interface ScreenLayoutProps {
  navigation: { canGoBack: () => boolean; goBack: () => void };
  children: ReactNode;
}

/** Around every screen: a fault in one, or its code out of reach, doesn't close the whole app. */
export class ScreenLayout extends Component<ScreenLayoutProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    CrashReporter.recordError('screen', error);
  }

  retry = () => {
    // Home's content outlives its screen, and with it what may have been wrong.
    if (!this.props.navigation.canGoBack()) stateStore.dispatch(reloadHome());
    this.setState({ hasFailed: false });
  };

  override render() {
    const { children, navigation } = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <View style={styles.screen}>
        <ScrollArea>
          <View style={styles.middle}>
            <Failure title="No pudimos abrir esta sección" onRetry={this.retry} />
            {/* The screen's own header is gone with it. */}
            {navigation.canGoBack() && (
              <LinkButton label="Regresar" textAlign="center" onPress={navigation.goBack} />
            )}
          </View>
        </ScrollArea>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  middle: { flexGrow: 1, justifyContent: 'center' },
});
