import type { ReactNode } from 'react';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { FlowHeader } from '@/components/kit/FlowHeader/FlowHeader';
import { Screen } from '@/components/kit/Screen/Screen';
import { CreatingCatalogModal } from './CreatingCatalogModal';

interface CatalogFlowProps {
  current: number;
  titles: readonly string[];
  onClose: () => void;
  /** The notice while the catalog is built. Without it the tabs are free; the work goes on. */
  isNoticeShown: boolean;
  hideNotice: () => void;
  noticeTitle?: string;
  /** The step. */
  children: ReactNode;
}

/** What stands around the steps of making a catalog. */
export const CatalogFlow = ({
  current,
  titles,
  onClose,
  isNoticeShown,
  hideNotice,
  noticeTitle,
  children,
}: CatalogFlowProps) => (
  <Screen
    scrolls={false}
    header={
      <FlowHeader
        title="Compartir catálogo"
        current={current}
        stepsTitles={titles}
        onClose={onClose}
      />
    }
  >
    {current < titles.length ? children : <CreatingCatalogModal title={noticeTitle} />}
    <BottomSheetModal
      isVisible={isNoticeShown}
      handleClose={hideNotice}
      swipeDirection={null}
      fullScreen
      accessibilityLabel={noticeTitle}
    >
      <CreatingCatalogModal title={noticeTitle} onLeave={hideNotice} />
    </BottomSheetModal>
  </Screen>
);
