import { BackHeader } from '@/components/BackHeader/BackHeader';
import { ContestContentView } from '@/components/ContestContentView/ContestContentView';
import { Screen } from '@/components/Screen/Screen';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';

/** The page that explains one new feature. */
export const NewFeaturesContentScreen = ({
  navigation,
  route: { params },
}: TabScreenProps<SalesRoutes, 'NewFeaturesContent'>) => (
  <Screen scrolls={false} header={<BackHeader navigation={navigation} title={params.title} />}>
    <ContestContentView url={params.url} />
  </Screen>
);
