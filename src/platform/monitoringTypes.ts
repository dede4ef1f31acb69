/** The part of the navigation container that tells which screen is open. */
interface WatchedNavigation {
  getCurrentRoute(): { key: string; name: string } | undefined;
  addListener(type: 'state', listener: () => void): () => void;
}

export interface Monitoring {
  startMonitoring(settings: {
    clientToken: string;
    environment: string;
    applicationId: string;
    /** Hosts whose requests are ours, to be followed into the backend. */
    firstPartyHosts: string[];
  }): Promise<void>;
  /** Reports the open screen and every later one, once the monitoring has started. */
  trackNavigation(navigation: WatchedNavigation): void;
}

/** Tells the open route now and whenever another one opens. */
export const watchRoute = (
  navigation: WatchedNavigation,
  report: (route: { key: string; name: string }) => void,
): void => {
  let lastKey = '';
  const look = () => {
    const route = navigation.getCurrentRoute();
    if (!route || route.key === lastKey) return;
    lastKey = route.key;
    report(route);
  };
  look();
  navigation.addListener('state', look);
};
