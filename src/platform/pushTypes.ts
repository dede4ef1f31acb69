/** What the sender attached; `link` is the place in the app that a tap opens. */
export type PushData = Record<string, unknown>;

/** A message that she has tapped, as the system showed it. */
export interface OpenedMessage {
  /** Systems tell of the same one several times. */
  id?: string;
  data?: PushData;
}

interface PushMessage {
  title: string;
  body: string;
  data: PushData;
}

export type EndSubscription = () => void;

/** Push messages of the service that the device has. */
export interface Push {
  getPushToken(): Promise<string>;
  onPushTokenRefresh(use: (token: string) => void): EndSubscription;
  /**
   * Gives the device a new token, so that the next person gets none of this one's messages. Fails without
   * a connection.
   */
  deletePushToken(): Promise<void>;
  requestMessagingPermission(): Promise<void>;

  /** Messages that arrive while the app is open, and that the system doesn't show by itself. */
  onForegroundMessage(use: (message: PushMessage) => void): EndSubscription;
  showLocalNotification(message: PushMessage): Promise<void>;
  /** Hears of the tap that started the app as well. */
  onLocalNotificationPress(use: (data: PushData) => void): EndSubscription;

  /** A tap that brought the waiting app to the front. */
  onNotificationOpenedApp(use: (message: OpenedMessage) => void): EndSubscription;
  /** The one that opened the app; null when it was opened otherwise, or isn't on the screen yet. */
  getInitialNotification(): Promise<OpenedMessage | null>;
}
