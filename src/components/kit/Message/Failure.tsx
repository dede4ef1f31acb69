import type { StyleProp, ViewStyle } from 'react-native';
import { NoConnection } from '@/assets/icons/NoConnection';
import { Message } from './Message';

interface FailureProps {
  /** "No pudimos cargar tus pedidos" */
  title: string;
  onRetry?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Stands for what couldn't be loaded, anywhere in the app, and asks for it again. */
export const Failure = ({ title, onRetry, style }: FailureProps) => (
  <Message
    icon={<NoConnection width={48} height={48} />}
    title={title}
    text="Revisa tu conexión o inténtalo de nuevo en un momento."
    action="Intentar de nuevo"
    onPress={onRetry}
    style={style}
  />
);
