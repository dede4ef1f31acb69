import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';

/** With what an order is paid at a till, as the payment provider shows it. */
export const PaymentReference = ({
  route: { params },
}: FlowScreenProps<ProfileRoutes, 'OrderPaymentReference'>) => (
  <EmbeddedPage key={params.paymentRefURL} url={params.paymentRefURL} title="Referencia de pago" />
);
