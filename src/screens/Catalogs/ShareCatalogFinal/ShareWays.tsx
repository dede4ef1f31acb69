import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BagWithBackgroundCircle } from '@/assets/icons/BagWithBackgroundCircle';
import { CopyLinkCircleIcon } from '@/assets/icons/CopyLinkCircleIcon';
import { DownloadCircleIcon } from '@/assets/icons/DownloadCircleIcon';
import { Facebook } from '@/assets/icons/Facebook';
import { Whatsapp } from '@/assets/icons/Whatsapp';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { DownloadProgress } from '@/components/kit/DownloadProgress/DownloadProgress';
import { ShareOption } from '@/components/kit/ShareOption/ShareOption';
import { Text } from '@/components/kit/Text/Text';
import { PromotionLabel } from '@/components/PromotionLabel/PromotionLabel';
import { FACEBOOK_SHARE_URL } from '@/config/links';
import type { CatalogLinks } from '@/domain/catalogs';
import { copyToClipboard } from '@/platform/clipboard';
import { checkFileExistence } from '@/platform/files';
import { selectSociaStoreId } from '@/state/sociaStore/sociaStoreSelectors';
import { Colors } from '@/theme/colors';
import { sheetBody } from '@/theme/sheetPadding';
import { getFormatedDate } from '@/utils/dates';
import { shareFile } from '@/utils/fetchFile';
import { sanitizeFileName } from '@/utils/formatting';
import { openLink } from '@/utils/links';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { useDownload } from '@/utils/useDownload';
import { useSheet } from '@/utils/useSheet';

interface ShareWaysProps {
  /** Of this very catalog: others of the same products have the same `catalogId`. */
  id: string;
  links: CatalogLinks;
  catalogId: number | string;
  /** What she writes to her clients. */
  text: string;
  onPassedOn: () => void;
}

/** How a member passes her finished catalog on. */
export const ShareWays = ({ id, links, catalogId, text, onPassedOn }: ShareWaysProps) => {
  const { pdf: pdfURL, shoppingBag: shoppingBagURL } = links;
  const storeId = useSelector(selectSociaStoreId);
  const linkSheet = useSheet();
  const { downloading, progress, handleDownload, cancel } = useDownload('share', 500);
  const [savedPath, setSavedPath] = useState<string>();
  const [copiedLink, setCopiedLink] = useState<string>();

  const copy = async (link: string) => {
    if (await copyToClipboard(link)) {
      setCopiedLink(link);
      onPassedOn();
      showToastSuccess('Link copiado exitosamente');
    } else showToastError('No se pudo copiar el link. Inténtalo de nuevo.');
  };

  const shareDocument = async () => {
    if (savedPath && (await checkFileExistence(savedPath))) return shareFile(savedPath);
    const today = getFormatedDate(new Date())?.split('/').reverse().join('');
    // A file takes the place of another one of its name, which may be for another client.
    const parts = [storeId, catalogId, today, id.slice(0, 4)].filter(Boolean);
    const name = sanitizeFileName(parts.join('_'));
    const result = await handleDownload({ name: `${name}.pdf`, downloadUrl: pdfURL });
    if (result?.outcome !== 'saved') return;
    setSavedPath(result.path);
    onPassedOn();
  };

  // A file takes no text along, so she can paste hers, with the link that she has copied for the same message.
  const shareInChat = async () => {
    const message = copiedLink ? `${text}\n${copiedLink}` : text;
    if (await copyToClipboard(message)) {
      showToastSuccess(
        copiedLink
          ? 'Texto y link copiados, pégalos en tu mensaje'
          : 'Texto copiado, pégalo en tu mensaje',
      );
    }
    await shareDocument();
  };

  return (
    <View style={styles.ways}>
      {shoppingBagURL && (
        <>
          <View style={styles.news}>
            <PromotionLabel color={Colors.BRAND_PINK_500} isNew inventory />
            <Text category="b2" style={styles.text}>
              Puedes compartir el link a tu{' '}
              <Text category="b1" style={styles.italic}>
                Bolsa de Compras
              </Text>{' '}
              para que tus clientes empiecen a comprar
            </Text>
          </View>
          <ShareOption
            icon={<BagWithBackgroundCircle width={45} height={45} />}
            label="Link Bolsa de Compras"
            onPress={() => void copy(shoppingBagURL)}
          />
        </>
      )}
      <Text category="b1">Selecciona un medio para compartir el catálogo</Text>
      <ShareOption
        icon={<DownloadCircleIcon />}
        label="Descargar PDF"
        testID="download-button"
        disabled={downloading}
        onPress={() => void shareDocument()}
      />
      <ShareOption
        icon={<Facebook width={40} height={40} color={Colors.FACEBOOK} />}
        label="Facebook"
        testID="facebook-button"
        onPress={() => {
          onPassedOn();
          void openLink(`${FACEBOOK_SHARE_URL}${encodeURIComponent(pdfURL)}`);
        }}
      />
      <ShareOption
        icon={
          <View style={styles.whatsapp}>
            <Whatsapp width={24} height={24} color={Colors.WHITE} />
          </View>
        }
        label="WhatsApp"
        testID="whatsapp-button"
        disabled={downloading}
        onPress={() => void shareInChat()}
      />
      <ShareOption
        icon={<CopyLinkCircleIcon />}
        label="Copiar link"
        testID="clipboard-button"
        onPress={linkSheet.open}
      />
      <BottomSheetModal
        isVisible={downloading}
        handleClose={cancel}
        swipeDirection={null}
        accessibilityLabel="Descargando PDF"
      >
        <View style={styles.download}>
          <DownloadCircleIcon />
          <Text category="b1" style={styles.text}>
            Descargando PDF
          </Text>
          <DownloadProgress progress={progress} onCancel={cancel} />
        </View>
      </BottomSheetModal>
      <BottomSheetModal
        isVisible={linkSheet.isOpen}
        handleClose={linkSheet.close}
        swipeDirection={null}
        showCloseButton
        title="Compartir link"
      >
        <View style={styles.sheet}>
          <Text category="b2">
            Al compartir este link cada cambio que realices en el catálogo podrá ser visto por los
            clientes que tengan acceso al link.
          </Text>
          <Button
            appearance="outline"
            onPress={() => {
              linkSheet.close();
              void copy(pdfURL);
            }}
          >
            Copiar link
          </Button>
        </View>
      </BottomSheetModal>
    </View>
  );
};

const styles = StyleSheet.create({
  ways: { gap: 8 },
  news: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
  italic: { fontStyle: 'italic' },
  whatsapp: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Colors.WHATSAPP,
  },
  download: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 24 },
  sheet: { ...sheetBody, gap: 12 },
});
