import { useSelector } from 'react-redux';
import { selectAffiliationInfo } from '@/state/user/userSelectors';
import { lazyPiece } from '@/utils/lazyPiece';

const NotificationPopover = lazyPiece(
  async () => (await import('./NotificationPopover')).NotificationPopover,
);

export const MembershipNotice = () => {
  const isAlert = useSelector(selectAffiliationInfo)?.affiliation_status?.display_alert;
  return isAlert && <NotificationPopover />;
};
