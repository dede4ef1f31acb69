import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/theme/colors';

/** Stands where a screen is still to come. */
export const ComingSoon = () => {
  const navigation = useNavigation();
  return (
    <View style={styles.screen}>
      <Text style={styles.text}>Esta sección estará disponible muy pronto.</Text>
      {navigation.canGoBack() && (
        <Pressable role="button" style={styles.button} onPress={navigation.goBack}>
          <Text style={styles.label}>Volver</Text>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 32,
    backgroundColor: Colors.WHITE,
  },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.TEXT_BLACK_500 },
  button: { padding: 12 },
  label: { fontSize: 16, fontWeight: '700', color: Colors.BRAND_PINK_500 },
});
