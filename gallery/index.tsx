import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Toast from 'react-native-toast-message';
import { Text } from '@/components/Text/Text';
import { toastConfig } from '@/components/Toast/toastConfig';
import { Colors } from '@/theme/colors';
import { Icons } from './Icons';
import { Kit } from './Kit';

/** One page a family of components, opened by its name after the address's "#". */
const pages: Record<string, ComponentType> = { kit: Kit, icons: Icons };

const open = (name: string) => {
  window.location.hash = name;
  window.location.reload();
};

const Gallery = () => {
  const chosen = window.location.hash.slice(1) || 'kit';
  const Page = pages[chosen] ?? Kit;
  return (
    <>
      <ScrollView style={styles.page}>
        <View style={styles.pages}>
          {Object.keys(pages).map((name) => (
            <Pressable key={name} role="link" onPress={() => open(name)}>
              <Text category={name === chosen ? 'b7' : 'b15'}>{name}</Text>
            </Pressable>
          ))}
        </View>
        <Page />
      </ScrollView>
      <Toast config={toastConfig} />
    </>
  );
};

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  pages: { flexDirection: 'row', gap: 16, padding: 16 },
});

registerRootComponent(Gallery);
