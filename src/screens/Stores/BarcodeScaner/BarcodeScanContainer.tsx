import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { KeyboardIcon } from '@/assets/icons/KeyboardIcon';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { Select } from '@/components/kit/Select/Select';
import { Text } from '@/components/kit/Text/Text';
import { StoreSelectionModal } from '@/components/StoreSelect/StoreSelectionModal';
import type { Store } from '@/domain/store';
import { BarcodeCamera } from '@/platform/barcodeCamera';
import type { Frame } from '@/platform/barcodeCameraTypes';
import { vibrate } from '@/platform/vibration';
import type { BarcodeRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { getScannedProduct } from '@/services/productService';
import { explainUnknown } from '@/services/request';
import { fetchStores } from '@/state/productLocations/productLocationsOperations';
import { getStoresState } from '@/state/productLocations/productLocationsSelectors';
import type { AppDispatch, RootState } from '@/state/store';
import { updateSelectedStore } from '@/state/user/userOperations';
import { selectSelectedStoreData } from '@/state/user/userStoreSelectors';
import { appTheme } from '@/theme/appTheme';
import { Colors } from '@/theme/colors';
import { controlSizes } from '@/theme/controlSizes';
import { textCategories } from '@/theme/textCategories';
import { useLatest } from '@/utils/useLatest';
import { useSheets } from '@/utils/useSheets';
import { CameraProblem } from './CameraProblem';
import { CodeErrorModalBody } from './CodeErrorModalBody';
import { CodeFrame } from './CodeFrame';
import { CodeManualTypeModalBody } from './CodeManualTypeModalBody';
import { findScannedProduct } from './findScannedProduct';

const VIBRATION_MS = 50;
/** Back from a product, she needs a moment to take the phone off its label. */
const SAME_LABEL_MS = 3000;

/** Reads a product's barcode and opens its page. */
export const BarcodeScanContainer = ({
  navigation,
}: FlowScreenProps<BarcodeRoutes, 'BarcodeScaner'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { storeData: store } = useSelector(selectSelectedStoreData);
  const { sheet, showSheet } = useSheets<'error' | 'manual' | 'stores'>();
  const [camera, setCamera] = useState<'opening' | 'ready' | 'refused' | 'missing'>('opening');
  const [frame, setFrame] = useState<Frame>();
  const [isCodeRead, setCodeRead] = useState(false);
  const [problem, setProblem] = useState<string>();
  /** Stays after a search in vain: a digit may be wrong, or the line. */
  const [typedCode, setTypedCode] = useState('');
  /** The product that waits until she has said which store she is in. */
  const [foundKey, setFoundKey] = useState<string>();
  const lookUps = useLatest();
  const isFocused = useIsFocused();
  const isFlat = useWindowDimensions().height < FLAT;
  const lastLabel = useRef({ code: '', returnedAt: 0 });
  const isPaused = camera !== 'ready' || isCodeRead || sheet !== undefined;

  useEffect(() => {
    if (getStoresState(getState()).stores.length > 0) return;
    void dispatch(fetchStores({ loaded: false, latitude: 0, longitude: 0 }));
  }, [dispatch, getState]);

  useEffect(() => {
    const stops = [
      // Below a product the camera is off.
      navigation.addListener('blur', () =>
        setCamera((state) => (state === 'ready' ? 'opening' : state)),
      ),
      navigation.addListener('focus', () => {
        lastLabel.current.returnedAt = Date.now();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation]);

  const reset = () => {
    lookUps.cancel();
    setFoundKey(undefined);
    setCodeRead(false);
    setTypedCode('');
    showSheet(undefined);
  };

  const openProduct = (urlKey: string) => {
    navigation.navigate(Routes.Product, { urlKey });
    reset();
  };

  const lookUp = async (search: Promise<string>) => {
    const isAwaited = lookUps.begin();
    try {
      const urlKey = await search;
      if (!isAwaited()) return;
      if (hasStore(getState())) return openProduct(urlKey);
      setFoundKey(urlKey);
      setCodeRead(true);
      showSheet('stores');
    } catch (error) {
      if (!isAwaited()) return;
      setProblem(explainUnknown(error));
      showSheet('error');
    }
  };

  const scan = (code: string): boolean => {
    const last = lastLabel.current;
    if (code === last.code && Date.now() - last.returnedAt < SAME_LABEL_MS) return false;
    lastLabel.current = { code, returnedAt: 0 };
    vibrate(VIBRATION_MS);
    setCodeRead(true);
    void lookUp(findScannedProduct(code));
    return true;
  };

  const chooseStore = ({ id }: Store) => {
    void dispatch(updateSelectedStore(id));
    showSheet(undefined);
    if (foundKey) openProduct(foundKey);
  };

  const isCameraMissing = camera === 'refused' || camera === 'missing';
  return (
    <View style={styles.screen}>
      {isFocused && !isCameraMissing && (
        <BarcodeCamera
          frame={frame}
          isPaused={isPaused}
          onReady={() => setCamera('ready')}
          onFailure={(reason) => {
            setCamera(reason);
            showSheet('manual');
          }}
          onScan={scan}
        />
      )}

      <View style={[styles.top, isFlat && styles.flatTop]}>
        <Text category="t2" role="heading" style={[styles.white, styles.title]}>
          Escanear producto
        </Text>
        <Text category="b10" style={styles.white}>
          Buscar en
        </Text>
        <Select
          appearance="ghost"
          value={store?.name}
          placeholder="Selecciona una tienda"
          accessibilityLabel={`Buscar en ${store?.name ?? ''}`.trim()}
          style={[styles.store, isFlat && styles.flatStore]}
          onPress={() => showSheet('stores')}
        />
        <CloseButton
          iconSize={14}
          color={Colors.WHITE}
          style={[styles.close, isFlat && styles.flatClose]}
          onPress={navigation.goBack}
        />
      </View>

      {isCameraMissing ? (
        <CameraProblem reason={camera} onRetry={() => setCamera('opening')} />
      ) : (
        <>
          <View
            style={styles.upper}
            onLayout={({ nativeEvent: { layout } }) =>
              setFrame({
                x: MARGIN,
                y: layout.y + layout.height - CODE_AREA,
                width: layout.width - 2 * MARGIN,
                height: CODE_AREA - MARGIN_BELOW,
              })
            }
          >
            <View style={styles.hint}>
              <Text category="b10" style={[styles.white, styles.centred]}>
                Enfoca el código de barras del producto
              </Text>
            </View>
            <View style={styles.codeArea}>
              <CodeFrame
                isPaused={isPaused}
                isCodeRead={isCodeRead}
                onChooseStore={foundKey ? () => showSheet('stores') : undefined}
              />
            </View>
          </View>
          {!isFlat && <View style={styles.lower} />}
        </>
      )}

      <View style={styles.bottom}>
        <Pressable
          role="button"
          style={({ pressed }) => [styles.type, pressed && styles.pressed]}
          onPress={() => showSheet('manual')}
        >
          <Text style={styles.typeText}>O escribe el código aquí</Text>
          <KeyboardIcon width={24} height={24} color={Colors.GRAY_700} />
        </Pressable>
      </View>

      <BottomSheetModal
        isVisible={sheet === 'error'}
        handleClose={reset}
        accessibilityLabel="Búsqueda del producto"
      >
        <CodeErrorModalBody problem={problem} onRetry={reset} onType={() => showSheet('manual')} />
      </BottomSheetModal>
      <BottomSheetModal
        isVisible={sheet === 'manual'}
        handleClose={reset}
        title="Escribir código"
        showCloseButton
      >
        <CodeManualTypeModalBody
          code={typedCode}
          onChangeCode={setTypedCode}
          onSearch={(barcode) => lookUp(getScannedProduct({ barcode }))}
        />
      </BottomSheetModal>
      <StoreSelectionModal
        isVisible={sheet === 'stores'}
        title="Selecciona una tienda"
        chosenId={store?.id}
        handleClose={() => showSheet(undefined)}
        onSelect={chooseStore}
      />
    </View>
  );
};

/** Her store counts as long as the list that would name it isn't there. */
const hasStore = (state: RootState): boolean => {
  const isListKnown = getStoresState(state).stores.length > 0;
  return isListKnown
    ? selectSelectedStoreData(state).storeData !== undefined
    : state.user.selectedStore !== undefined;
};

/** A phone that lies on its side is lower. */
const FLAT = 480;
const CODE_AREA = 170;
const MARGIN = 20;
const MARGIN_BELOW = 30;
const CORNER = 16;
const DARK = 'rgba(52, 47, 50, 0.6)';
const LIGHT = 'rgba(52, 47, 50, 0.2)';

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.TEXT_BLACK_500 },
  white: { color: Colors.WHITE },
  centred: { textAlign: 'center' },
  top: { padding: 16, backgroundColor: DARK },
  flatTop: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 4 },
  title: { paddingRight: 32, marginVertical: 8 },
  close: { position: 'absolute', top: 30, right: 16 },
  flatClose: { top: 25 },
  store: { paddingHorizontal: 0, borderWidth: 0 },
  flatStore: { flex: 1, marginRight: 40 },
  upper: { flex: 3 },
  hint: { flex: 1, justifyContent: 'flex-end', padding: 16, backgroundColor: LIGHT },
  codeArea: {
    height: CODE_AREA,
    borderColor: LIGHT,
    borderLeftWidth: MARGIN,
    borderRightWidth: MARGIN,
    borderBottomWidth: MARGIN_BELOW,
  },
  // Also behind the round corners below.
  lower: { flex: 1, marginBottom: -CORNER, backgroundColor: DARK },
  bottom: {
    height: 72,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    backgroundColor: Colors.WHITE,
  },
  type: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: controlSizes.medium,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appTheme.border,
  },
  pressed: { borderColor: appTheme.borderFocus },
  typeText: { ...textCategories.u1, color: appTheme.placeholder },
});
