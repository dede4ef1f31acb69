import { type ReactNode, useState } from 'react';
import { useSelector } from 'react-redux';
import { CartModalContent } from '@/components/CartModalContent/CartModalContent';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Text } from '@/components/kit/Text/Text';
import type { CatalogRecord } from '@/domain/catalogs';
import { CatalogShareModal } from '@/screens/Catalogs/CatalogShareModal/CatalogShareModal';
import { CatalogsGrid } from '@/screens/Catalogs/CatalogsGrid/CatalogsGrid';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { useSheet } from '@/utils/useSheet';
import { CatalogTile } from './CatalogTile';
import { InfoIcons } from './InfoIcons';

interface CatalogsListProps {
  catalogs: CatalogRecord[];
  onOpen: (catalog: CatalogRecord, isCustom: boolean) => void;
  /** Explains the signs on the covers. */
  showInfoIcons?: boolean;
  /** The catalogs that she puts her prices into. */
  isCustom?: boolean;
  /** Above everything else: her subscription. */
  children?: ReactNode;
}

/** The shop's catalogs, and what can be done with each. */
export const CatalogsList = ({
  catalogs,
  onOpen,
  showInfoIcons = false,
  isCustom = false,
  children,
}: CatalogsListProps) => {
  const isMember = useSelector(selectUserIsSocia);
  const [shared, setShared] = useState<CatalogRecord>();
  const shareSheet = useSheet();
  const bagSheet = useSheet();

  return (
    <>
      <CatalogsGrid
        catalogs={catalogs}
        getKey={({ id, product_id }) => String(id ?? product_id)}
        getName={({ name }) => name}
        header={
          <>
            {children}
            {isMember && !isCustom && (
              <Text category="b9">
                Consulta, descarga o comparte la versión completa de tus catálogos favoritos sin
                precio de manera ilimitada
              </Text>
            )}
            {showInfoIcons && <InfoIcons />}
          </>
        }
        renderCover={(catalog, index) => (
          <CatalogTile
            catalog={catalog}
            index={index}
            isCustom={isCustom}
            canTakeOut={isMember}
            onPress={() => onOpen(catalog, isCustom || catalog.free === true)}
            onPressShare={() => {
              setShared(catalog);
              shareSheet.open();
            }}
            onAdded={bagSheet.open}
          />
        )}
      />
      {shared && (
        <CatalogShareModal
          key={shared.product_id}
          catalog={shared}
          showShareModal={shareSheet.isOpen}
          toggleShareModalVisible={shareSheet.close}
        />
      )}
      <BottomSheetModal isVisible={bagSheet.isOpen} handleClose={bagSheet.close}>
        <CartModalContent onClose={bagSheet.close} />
      </BottomSheetModal>
    </>
  );
};
