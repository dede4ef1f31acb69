import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { lazyPiece } from '@/utils/lazyPiece';

const LegalText = lazyPiece(async () => (await import('./LegalText')).LegalText);

const titles = {
  privacy: 'Aviso de privacidad',
  returns: 'Política de Devoluciones',
  terms: 'Términos y condiciones',
};

interface LegalTextSheetProps {
  text: keyof typeof titles;
  isVisible: boolean;
  handleClose: () => void;
}

/** A legal text over whatever names it. */
export const LegalTextSheet = ({ text, isVisible, handleClose }: LegalTextSheetProps) => (
  <BottomSheetModal
    title={titles[text]}
    isVisible={isVisible}
    handleClose={handleClose}
    fullScreen
    showCloseButton
  >
    <LegalText text={text} title={titles[text]} />
  </BottomSheetModal>
);
