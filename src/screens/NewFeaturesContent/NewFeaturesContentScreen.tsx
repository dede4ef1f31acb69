import { ContestContentView } from '@/components/ContestContentView/ContestContentView';
import { BackHeader } from '@/components/kit/BackHeader/BackHeader';
import { Screen } from '@/components/kit/Screen/Screen';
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
