import { useNavigation } from '@react-navigation/native';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';

/** For what several credit screens show. */
export const useCreditNavigation = () =>
  useNavigation<FlowScreenProps<ProfileRoutes, 'Finavel'>['navigation']>();
