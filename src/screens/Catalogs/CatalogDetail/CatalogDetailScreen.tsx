import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type FlatList, Pressable, StyleSheet, type View } from 'react-native';
import { useSelector } from 'react-redux';
import { Share } from '@/assets/icons/Share';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Screen } from '@/components/kit/Screen/Screen';
import { ZoomArea } from '@/components/kit/ZoomableView/ZoomArea';
import type { ZoomHandle } from '@/components/kit/ZoomableView/zoomTypes';
import { openInShop } from '@/routes/places';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { CatalogShareModal } from '@/screens/Catalogs/CatalogShareModal/CatalogShareModal';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { useFloatingRoom } from '@/utils/floatingRoom';
import { useDimentions } from '@/utils/useDimentions';
import { useSheet } from '@/utils/useSheet';
import { CatalogHeader } from './CatalogHeader';
import { CATALOG_OFFSET, CatalogView, getPageSize } from './CatalogView';
import { CatalogWelcomeModal } from './CatalogWelcomeModal';
import { ShareTour } from './ShareTour';
import { useCurrentPage } from './useCurrentPage';

const SHARE_BUTTON = 48;

interface CatalogDetailProps {
  navigation: { goBack: () => void };
  route: { params: CatalogsRoutes['CatalogDetail'] };
}

/** A catalog, page by page. Members take it out from here, or put their prices into it. */
export const CatalogDetailScreen = ({ navigation, route }: CatalogDetailProps) => {
  const { catalog, catalogPages, isCustom = false } = route.params;
  // Only an empty address says that no file is there to link to; the shop makes her one with her prices.
  const canShare = useSelector(selectUserIsSocia) && (isCustom || catalog.download_url !== '');
  useFloatingRoom(canShare ? SHARE_BUTTON + 20 : 0);
  // In a browser it may be opened again below the steps that she had begun.
  const [isWelcoming, setWelcoming] = useState(useIsFocused() && isCustom);
  const [isZoomed, setZoomed] = useState(false);
  const zoomedPage = useRef<ZoomHandle>(null);
  const list = useRef<FlatList>(null);
  const shareButton = useRef<View>(null);
  const sheet = useSheet();

  const { width: room, isPortrait } = useDimentions();
  const { width, height } = getPageSize(room);
  const pageLength = height + CATALOG_OFFSET;
  const { index, goTo, follow, measure } = useCurrentPage(catalogPages, pageLength);

  const scrollTo = (page: number) => {
    zoomedPage.current?.reset();
    goTo(page);
    list.current?.scrollToOffset({ offset: page * pageLength, animated: true });
  };
  const putPricesIn = () => openInShop('Catalogs', 'ShareCatalog', { catalog });

  return (
    <Screen
      scrolls={false}
      header={
        <CatalogHeader
          index={index}
          totalPages={catalog.number_of_pages}
          scrollTo={scrollTo}
          onClose={navigation.goBack}
        />
      }
    >
      <ZoomArea>
        <CustomFlatList
          // Pages of another size lie elsewhere: turned around, the phone begins anew where it was.
          key={width}
          ref={list}
          data={catalogPages}
          initialScrollIndex={index}
          keyExtractor={({ uri }) => uri}
          renderItem={({ item, index: page }) => (
            <CatalogView
              uri={item.uri}
              label={`Página ${page + 1} de ${catalog.name}`}
              width={width}
              height={height}
              setScrollAndRef={(canScroll, handle) => {
                zoomedPage.current = canScroll ? null : handle;
                setZoomed(!canScroll);
              }}
            />
          )}
          getItemLayout={(_, page) => ({
            length: pageLength,
            offset: page * pageLength,
            index: page,
          })}
          initialNumToRender={2}
          // In screens. A turned phone shows a quarter of a page, but the next one has to be there, too.
          windowSize={isPortrait ? 5 : 9}
          scrollEnabled={!isZoomed}
          scrollEventThrottle={16}
          onLayout={measure}
          onScroll={follow}
        />
      </ZoomArea>
      {canShare && (
        <Pressable
          ref={shareButton}
          role="button"
          aria-label={isCustom ? 'Personalizar y compartir catálogo' : 'Compartir catálogo'}
          hitSlop={20}
          style={({ pressed }) => [styles.share, pressed && styles.pressed]}
          onPress={isCustom ? putPricesIn : sheet.open}
        >
          <Share width={20} height={20} color={Colors.WHITE} />
        </Pressable>
      )}
      {canShare && !isWelcoming && !sheet.isOpen && <ShareTour target={shareButton} />}
      {sheet.wasOpened && (
        <CatalogShareModal
          catalog={catalog}
          showShareModal={sheet.isOpen}
          toggleShareModalVisible={sheet.close}
        />
      )}
      <BottomSheetModal
        isVisible={isWelcoming}
        handleClose={() => setWelcoming(false)}
        fullScreen
        showCloseButton
        accessibilityLabel="Compartir catálogo"
      >
        <CatalogWelcomeModal
          onClose={() => {
            putPricesIn();
            setWelcoming(false);
          }}
        />
      </BottomSheetModal>
    </Screen>
  );
};

const styles = StyleSheet.create({
  share: {
    position: 'absolute',
    right: 16,
    bottom: 20,
    width: SHARE_BUTTON,
    height: SHARE_BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.BRAND_PINK_500,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
  },
  pressed: { backgroundColor: Colors.BRAND_PINK_700 },
});
