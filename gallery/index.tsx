import type { ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { registerApp } from '@/platform/registerApp';
import { Colors } from '@/theme/colors';
import { Content } from './Content';
import { Forms } from './Forms';
import { Icons } from './Icons';
import { Kit } from './Kit';
import { Products } from './Products';
import { Sheets } from './Sheets';
import { Shell } from './Shell';
import { Stores } from './Stores';

/** One page a family of components, opened by its name after the address's "#". */
const pages: Record<string, ComponentType> = {
  kit: Kit,
  icons: Icons,
  products: Products,
  forms: Forms,
  content: Content,
  sheets: Sheets,
  shell: Shell,
  stores: Stores,
};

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
      <ToastHost />
    </>
  );
};

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE },
  pages: { flexDirection: 'row', gap: 16, padding: 16 },
});

registerApp(Gallery);
