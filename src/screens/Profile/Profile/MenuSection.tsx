import { Children, Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { card } from '@/theme/surfaces';

interface MenuSectionProps {
  icon?: ReactNode;
  title?: string;
  children: ReactNode;
}

/** Rows that belong together, on a card of their own; nothing, if there are none. */
export const MenuSection = ({ icon, title, children }: MenuSectionProps) => {
  const rows = Children.toArray(children);
  if (rows.length === 0) return null;
  return (
    <View>
      {title && (
        <View style={styles.heading}>
          {icon}
          <Text category="b11" role="heading">
            {title}
          </Text>
        </View>
      )}
      <View style={styles.card}>
        {rows.map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines lie between the rows
          <Fragment key={index}>
            {index > 0 && <Divider />}
            {row}
          </Fragment>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8, marginLeft: 4 },
  card: { ...card, paddingHorizontal: 16 },
});
