import { useWindowDimensions, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { Colors } from '@/theme/colors';

interface SizebayWebViewProps {
  uri: string;
  isVisible: boolean;
  handleClose: () => void;
  /** The page is out of reach. */
  onFail: () => void;
}

const CLOSE = 'Cerrar';

/** The service's own ways to close its pages close the window, too; one cross is enough to see. */
const script = `
  (() => {
    const viewport = document.createElement('meta');
    viewport.name = 'viewport';
    viewport.content = 'width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=0';
    document.head.appendChild(viewport);
    const look = document.createElement('style');
    look.textContent = '.szb__close-app--container { opacity: 0 }';
    document.head.appendChild(look);
    const post = (text) => parent.postMessage(text, '*');
    document.addEventListener('click', ({ target }) => {
      const close = document.querySelector('.szb__close-app--container img');
      const main = document.querySelector(
        '.vfr--step__Recommendation--container .button__primary',
      );
      const isMain = main && main.contains(target) && main.textContent.trim() === '${CLOSE}';
      if ((close && close.contains(target)) || isMain) post('${CLOSE}');
    });
  })();
`;

/** A page of the fit-advice service: its size chart, or its fitting room. */
export const SizebayWebView = ({ uri, isVisible, handleClose, onFail }: SizebayWebViewProps) => {
  const { height } = useWindowDimensions();
  return (
    <BottomSheetModal
      isVisible={isVisible}
      handleClose={handleClose}
      accessibilityLabel="Asesor de tallas"
      closeButtonColor={Colors.BLACK}
      showCloseButton
    >
      {/* The pages have a close control of their own. */}
      <View style={{ height: height * 0.85, paddingTop: 48 }}>
        <EmbeddedPage
          key={uri}
          url={uri}
          title="Asesor de tallas"
          script={script}
          isPrivate
          hasFixedSize
          onMessage={(text) => text === CLOSE && handleClose()}
          onFail={onFail}
        />
      </View>
    </BottomSheetModal>
  );
};
