import { Component, type ReactNode } from 'react';
import { Exclamation } from '@/assets/icons/Exclamation';
import { reloadHome } from '@/state/home/homeOperations';
import { stateStore } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { ScreenMessage } from './ScreenMessage';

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
      <ScreenMessage
        icon={<Exclamation width={56} height={56} />}
        title="No pudimos abrir esta sección"
        text="Revisa tu conexión a internet e inténtalo de nuevo."
        action="Intentar de nuevo"
        onPress={this.retry}
        onBack={navigation.canGoBack() ? navigation.goBack : undefined}
      />
    );
  }
}
