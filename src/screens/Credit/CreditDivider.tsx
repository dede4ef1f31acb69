import { StyleSheet } from 'react-native';
import { Divider } from '@/components/kit/Divider/Divider';

export const CreditDivider = () => <Divider style={styles.line} />;

const styles = StyleSheet.create({ line: { marginVertical: 16 } });
