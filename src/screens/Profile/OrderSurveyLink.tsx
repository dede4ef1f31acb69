import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { remoteConfigs } from '@/config/remoteConfig';
import type { ListedOrder } from '@/domain/orderHistory';
import { Colors } from '@/theme/colors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { openLink } from '@/utils/links';
import { useRemoteValue } from '@/utils/remoteValue';

/** Asks for her opinion of an order, outside the app. */
export const OrderSurveyLink = ({ order }: { order: ListedOrder }) => {
  const survey = useRemoteValue(remoteConfigs.npsSurvey);
  if (!order.eligible_for_survey || !survey) return null;
  const number = encodeURIComponent(order.orvale_id ?? '');
  return (
    <LinkButton
      label="Comenta tu opinión"
      textStyle={{ color: Colors.BRAND_PINK_500 }}
      onPress={() => {
        void logAnalyticsEvent('encuesta_nps_app');
        void openLink(`${survey}?orderId=${number}`);
      }}
    />
  );
};
