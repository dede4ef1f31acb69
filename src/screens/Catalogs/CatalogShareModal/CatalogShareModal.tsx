import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CopyLinkCircleIcon } from '@/assets/icons/CopyLinkCircleIcon';
import { DownloadCircleIcon } from '@/assets/icons/DownloadCircleIcon';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { DownloadProgress } from '@/components/kit/DownloadProgress/DownloadProgress';
import { ShareOption } from '@/components/kit/ShareOption/ShareOption';
import { REGULAR_CATALOGS_DOWNLOAD_BASE_URL } from '@/config/buildSettings';
import type { CatalogRecord } from '@/domain/catalogs';
import { copyToClipboard } from '@/platform/clipboard';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { sheetBody } from '@/theme/sheetPadding';
import { sanitizeFileName } from '@/utils/formatting';
import { logInfo } from '@/utils/logger';
import { CATALOGS } from '@/utils/logSteps';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { useDownload } from '@/utils/useDownload';
import { useLatest } from '@/utils/useLatest';

interface CatalogShareModalProps {
  catalog: Pick<CatalogRecord, 'product_id' | 'id' | 'name'>;
  showShareModal: boolean;
  /** Closes the sheet. */
  toggleShareModalVisible: () => void;
}

/** Takes out a catalog without prices: as a file, or as a link to it. */
export const CatalogShareModal = ({
  catalog,
  showShareModal,
  toggleShareModalVisible,
}: CatalogShareModalProps) => {
  const customerId = useSelector(selectUserCustomerId);
  const { downloading, progress, handleDownload, cancel } = useDownload('share', 500);
  // A download goes on when the sheet is closed; then there is nothing left to close at its end.
  const openings = useLatest();
  const productId = catalog.product_id ?? catalog.id;
  const downloadUrl = `${REGULAR_CATALOGS_DOWNLOAD_BASE_URL}/${productId}.pdf`;

  const close = () => {
    openings.cancel();
    toggleShareModalVisible();
  };

  const download = async () => {
    const isStillOpen = openings.begin();
    logInfo({
      flow: 'basicCatalogs',
      message: `Basic catalog download, NAME: ${catalog.name}`,
      productId,
      step: CATALOGS.DOWNLOAD,
      username: customerId,
    });
    await handleDownload({ name: `${sanitizeFileName(catalog.name)}.pdf`, downloadUrl });
    if (isStillOpen()) close();
  };

  const copy = async () => {
    if (!(await copyToClipboard(downloadUrl))) {
      showToastError('No se pudo copiar el link. Inténtalo de nuevo.');
      return;
    }
    showToastSuccess('¡Copiado al portapapeles!');
    close();
  };

  return (
    <BottomSheetModal
      isVisible={showShareModal}
      handleClose={close}
      showCloseButton
      title="Compartir catálogo"
    >
      <View style={styles.content}>
        <ShareOption
          icon={<DownloadCircleIcon />}
          label="Descargar PDF"
          disabled={downloading}
          onPress={download}
        >
          {downloading && <DownloadProgress progress={progress} onCancel={cancel} />}
        </ShareOption>
        <ShareOption icon={<CopyLinkCircleIcon />} label="Copiar link" onPress={copy} />
      </View>
    </BottomSheetModal>
  );
};

const styles = StyleSheet.create({
  content: { ...sheetBody, gap: 8 },
});
