import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { XCircle } from '@/assets/icons/XCircle';
import { Button } from '@/components/kit/Button/Button';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { Input } from '@/components/kit/Input/Input';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { isIos } from '@/config/constants';
import type { CatalogsRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectAwaitedCatalogs } from '@/state/catalogs/catalogsSelectors';
import {
  customCatalogClosed,
  customCatalogLeft,
  customCatalogPassedOn,
  resetShareCatalog,
} from '@/state/catalogs/catalogsSlice';
import { retryCustomCatalog } from '@/state/catalogs/customCatalogOperations';
import { updateMyMarginsIdle } from '@/state/myMargins/myMarginsSlice';
import type { AppDispatch } from '@/state/store';
import { selectUserClientMode } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { showToast } from '@/utils/toast';
import { useBackKey } from '@/utils/useBackKey';
import { askToLeave } from '@/utils/useHeldPage';
import { ShareWays } from './ShareWays';

const NOT_SHARED = 'Aún no has compartido este catálogo.';

/** Her catalog is ready to be passed on, or could not be made. */
export const ShareCatalogFinalScreen = ({
  navigation,
  route,
}: TabScreenProps<CatalogsRoutes, 'ShareCatalogFinal'>) => {
  const {
    id = '',
    catalogId = 'catalogo',
    catalogName = '',
    contents = catalogName,
    prices,
    returnScreen,
    links,
  } = route.params ?? {};
  const dispatch = useDispatch<AppDispatch>();
  const [text, setText] = useState(
    `Hola, aquí está el nuevo catálogo digital ${catalogName && `${catalogName} `}con las novedades de temporada`,
  );
  const catalog = useSelector(selectAwaitedCatalogs).find((awaited) => awaited.id === id);
  const isFromSearch = returnScreen === Routes.Products;
  // The page comes by itself, and what she earns is not for the client who looks on.
  const isClientMode = useSelector(selectUserClientMode);

  // The page comes by itself, maybe just as she goes back, and nothing leads to the catalog again.
  const isUnshared = links !== undefined && catalog !== undefined && !catalog.result.isPassedOn;
  const askFirst = (go: () => void) => (isUnshared ? askToLeave(go, NOT_SHARED) : go());
  useBackKey(isUnshared, () => askFirst(navigation.goBack));
  useEffect(() => {
    if (isIos) navigation.setOptions({ gestureEnabled: !isUnshared });
  }, [navigation, isUnshared]);

  const isTriedAgain = useRef(false);
  // A link, or leaving another catalog above it, closes the page as well: she may not have shared this one yet.
  const isLeft = useRef(false);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        isLeft.current = navigation.isFocused();
      }),
    [navigation],
  );
  useEffect(() => {
    dispatch(updateMyMarginsIdle());
    return () => {
      dispatch(resetShareCatalog());
      if (isTriedAgain.current) return;
      dispatch(isLeft.current ? customCatalogLeft(id) : customCatalogClosed(id));
    };
  }, [dispatch, id]);

  const leave = () => {
    // Before the page below looks for what it has to show.
    dispatch(customCatalogLeft(id));
    // The steps that led here have done their work.
    navigation.popToTop();
    if (isFromSearch) navigation.navigate(Routes.Home);
  };

  /** The list waits for it once more. */
  const retry = () => {
    isTriedAgain.current = true;
    void dispatch(retryCustomCatalog(id));
    navigation.popToTop();
    showToast({
      type: 'info',
      text1: 'Creando tu catálogo. Lo encontrarás aquí cuando esté listo.',
    });
  };

  return (
    <Screen
      contentStyle={styles.content}
      header={
        <View style={styles.header}>
          <CloseButton color={Colors.TEXT_BLACK_500} hitSlop={25} onPress={() => askFirst(leave)} />
          <Text category="t2" role="heading" style={styles.title}>
            Compartir catálogo
          </Text>
        </View>
      }
      footer={
        <Button
          appearance="filled-inv"
          size="large"
          testID="backFormButtonID"
          onPress={() => askFirst(leave)}
        >
          {isFromSearch ? 'Regresar a los resultados de búsqueda' : 'Ir a mis catálogos'}
        </Button>
      }
    >
      {!links && (
        <Message
          icon={<XCircle width={75} height={75} color={Colors.BRAND_RED_700} />}
          title="No se pudo crear el catálogo"
          text="Hubo un problema al obtener tu catálogo, inténtalo nuevamente!"
          action={catalog ? 'Intentar de nuevo' : undefined}
          onPress={retry}
          style={styles.failure}
        />
      )}
      {links && (
        <>
          <View style={styles.ready}>
            <CheckCircle width={65} height={65} color={Colors.BRAND_GREEN_700} />
            <Text category="t2" style={styles.centred}>
              Catálogo listo para compartir
            </Text>
            <Text category="b2" style={styles.centred}>
              {[contents, !isClientMode && prices].filter(Boolean).join(' · ')}
            </Text>
          </View>
          <Text category="b1">Escribe un texto para compartir con tus clientes</Text>
          <Input
            label="Texto para tus clientes"
            multiline
            value={text}
            style={styles.text}
            onChangeText={setText}
          />
          <ShareWays
            {...{ id, links, catalogId, text }}
            onPassedOn={() => dispatch(customCatalogPassedOn(id))}
          />
        </>
      )}
    </Screen>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', padding: 16, paddingBottom: 12 },
  title: { flex: 1, marginRight: 16, textAlign: 'center' },
  content: { gap: 12 },
  failure: { flexGrow: 1 },
  ready: { alignItems: 'center', gap: 8, paddingVertical: 8 },
  centred: { textAlign: 'center' },
  text: { minHeight: 100, textAlignVertical: 'top' },
});
