import { useSelector } from 'react-redux';
import { selectAffiliationInfo } from '@/state/user/userSelectors';
import { lazyPiece } from '@/utils/lazyPiece';

const NotificationPopover = lazyPiece(
  async () =>
    (await import('@/components/NotificationPopover/NotificationPopover')).NotificationPopover,
);

export const MembershipNotice = () => {
  const isAlert = useSelector(selectAffiliationInfo)?.affiliation_status?.display_alert;
  return isAlert && <NotificationPopover />;
};
