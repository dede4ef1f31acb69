import { StyleSheet } from 'react-native';
import { GridOptionItem } from '@/components/GridOptionItem/GridOptionItem';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Screen } from '@/components/kit/Screen/Screen';
import { remoteConfigs } from '@/config/remoteConfig';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { Colors } from '@/theme/colors';
import { useRemoteValue } from '@/utils/remoteValue';
import { useDimentions } from '@/utils/useDimentions';
import { getFeaturesOptions } from './featuresOptions';

const COLUMNS = 3;

/** What is new in the app, each with a page that explains it. */
export const NewFeaturesScreen = ({ navigation }: TabScreenProps<SalesRoutes, 'NewFeatures'>) => {
  const tileWidth = (useDimentions().width - 48) / COLUMNS;
  useRemoteValue(remoteConfigs.newFeatures);
  return (
    <Screen scrolls={false} contentStyle={styles.screen}>
      <CustomFlatList
        data={getFeaturesOptions()}
        keyExtractor={({ label, value }) => `${value} ${label}`}
        numColumns={COLUMNS}
        contentContainerStyle={styles.grid}
        renderItem={({ item: { label, icon, isAvailable, html }, index }) => (
          <GridOptionItem
            text={label}
            icon={icon}
            width={tileWidth}
            isAvailable={isAvailable}
            applyMarginLeft={index % COLUMNS !== 0}
            onPress={() =>
              html && navigation.navigate(Routes.NewFeaturesContent, { title: label, url: html })
            }
          />
        )}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: Colors.GRAY_100 },
  grid: { paddingVertical: 16 },
});
