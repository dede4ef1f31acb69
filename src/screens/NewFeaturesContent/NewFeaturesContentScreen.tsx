import { StyleSheet, View } from 'react-native';
import { BackComponent } from '@/components/BackComponent/BackComponent';
import { ContestContentView } from '@/components/ContestContentView/ContestContentView';
import { Screen } from '@/components/Screen/Screen';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';

/** The page that explains one new feature. */
export const NewFeaturesContentScreen = ({
  navigation,
  route: { params },
}: TabScreenProps<SalesRoutes, 'NewFeaturesContent'>) => (
  <Screen
    scrolls={false}
    header={
      <View style={styles.header}>
        <BackComponent navigation={navigation} title={params.title} />
      </View>
    }
  >
    <ContestContentView url={params.url} />
  </Screen>
);

const styles = StyleSheet.create({
  header: { height: 56, flexDirection: 'row', alignItems: 'center', paddingLeft: 4 },
});
