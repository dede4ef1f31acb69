import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { logAnalyticsEvent } from '@/utils/analytics';
import { lazyPiece } from '@/utils/lazyPiece';
import { useSheet } from '@/utils/useSheet';

const AppGuideSheet = lazyPiece(async () => (await import('./AppGuideSheet')).AppGuideSheet);

interface KnowYourAppModalProps {
  /** Opens the sheet; without it, the sheet keeps its own state. */
  display?: boolean;
  /** Without the link that opens it. */
  modalOnly?: boolean;
  /** Called with the state that the sheet asks for. */
  handleToggleModal?: (isOpen: boolean) => void;
}

/** The guide to the app, behind a link or opened by the screen that it belongs to. */
export const KnowYourAppModal = ({
  display,
  modalOnly = false,
  handleToggleModal,
}: KnowYourAppModalProps) => {
  const sheet = useSheet();
  const isOpen = display ?? sheet.isOpen;
  const toggle = () => {
    handleToggleModal?.(!isOpen);
    if (display === undefined) (isOpen ? sheet.close : sheet.open)();
  };
  return (
    <>
      {!modalOnly && (
        <LinkButton
          label="Conoce tu APP"
          underline
          gray
          onPress={() => {
            toggle();
            void logAnalyticsEvent('know_your_app');
          }}
        />
      )}
      {(sheet.wasOpened || display !== undefined) && (
        <AppGuideSheet isVisible={isOpen} handleClose={toggle} />
      )}
    </>
  );
};
