import { View, type ViewProps } from 'react-native';

/** Native views know nothing of `aria-label`. */
export default ({ 'aria-label': _, ...props }: ViewProps) => <View {...props} />;
