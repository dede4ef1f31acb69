import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { CircleInfo } from '@/assets/icons/CircleInfo';
import { EditableContactField } from '@/components/EditableContactField/EditableContactField';
import { Checkbox } from '@/components/kit/Checkbox/Checkbox';
import { Divider } from '@/components/kit/Divider/Divider';
import { Form } from '@/components/kit/Form/Form';
import { findEntered } from '@/components/kit/Form/KeptForm';
import { FormInput } from '@/components/kit/FormInput/FormInput';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { CustomCatalogWelcome } from '@/domain/catalogs';
import { showAlert } from '@/platform/dialog';
import { isConnectionFailure } from '@/services/connection';
import { selectOtherStorePrices } from '@/state/catalogs/catalogsSelectors';
import { setCustomStoreLink } from '@/state/catalogs/catalogsSlice';
import {
  createDefaultSociaStoreThunk,
  fetchCustomStoreData,
} from '@/state/sociaStore/sociaStoreOperations';
import {
  selectIsSociaStoreUnknown,
  selectSociaStoreId,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch, RootState } from '@/state/store';
import { selectUserPersonalData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { getCustomStoreUrl } from '@/utils/formatting';
import { showToastError } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';
import { catalogWelcomeMessageValidators } from '@/utils/validationRules';
import type { StepWays } from './CatalogStep';
import { WelcomePreview } from './WelcomePreview';

/** Empty texts where she doesn't want to show something. */
export type CatalogWelcomeValues = Omit<CustomCatalogWelcome, 'validityDays'>;

/** What she has changed on the page so far. */
export interface WelcomeChanges {
  message?: string;
  showsPhone?: boolean;
  showsEmail?: boolean;
  /** Whether the catalog leads to her web store, which may not be there yet. */
  linksStore?: boolean;
}

interface CatalogWelcomeStepProps extends StepWays {
  changes: WelcomeChanges;
  onChange: (changes: WelcomeChanges) => void;
  onCreateCatalog: (values: CatalogWelcomeValues) => void;
}

const LONGEST_MESSAGE = 160;

/** What her clients read first: a greeting, and how they reach her. */
export const CatalogWelcomeStep = ({
  changes,
  onChange,
  onContinue,
  onGoBack,
  onCreateCatalog,
}: CatalogWelcomeStepProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const { firstName, fatherLastName, email, mobileTelephone } =
    useSelector(selectUserPersonalData) ?? {};
  const storeId = useSelector(selectSociaStoreId);
  const storePrices = useSelector(selectOtherStorePrices);
  const submissions = useLatest();
  const usual = {
    message: `Hola, soy ${firstName ?? ''} ${fatherLastName ?? ''}, y como socia Corvessa estoy aquí para ayudarte a encontrar el producto perfecto para ti`,
    showsPhone: true,
    showsEmail: true,
    linksStore: true,
  };
  const { message, showsPhone, showsEmail, linksStore } = { ...usual, ...changes };
  // What she has put back as it was can't be lost.
  const change = (next: WelcomeChanges) => onChange(findEntered({ ...changes, ...next }, usual));
  const reading = useRef<Promise<unknown>>(undefined);

  useEffect(() => {
    reading.current = dispatch(fetchCustomStoreData());
  }, [dispatch]);

  /** Reads her store, or opens her first one; nothing when that isn't needed. */
  const findStore = async (isAwaited: () => boolean) => {
    // Until then nobody knows whether she has one.
    await reading.current;
    if (!linksStore) return;
    // One that can't be read may be there already.
    if (selectIsSociaStoreUnknown(getState())) {
      const outcome = await dispatch(fetchCustomStoreData());
      if (outcome.how !== 'done') return outcome;
    }
    if (selectSociaStoreId(getState()) || !isAwaited()) return;
    return dispatch(createDefaultSociaStoreThunk({ showsPhone, showsEmail }));
  };

  const submit = async (values: CatalogWelcomeValues) => {
    const isAwaited = submissions.begin();
    const outcome = await findStore(isAwaited);
    // She went back, or closed it all, meanwhile.
    if (!isAwaited()) return;
    if (outcome?.how === 'failed' || outcome?.how === 'unknown') {
      // No catalog is made then either. Made later, it would lack her store without her having said so.
      if (isConnectionFailure(outcome.error)) return;
      showToastError(
        'Hubo un problema al intentar crear la tienda personalizada. El catálogo se creará de todas formas',
      );
    }
    dispatch(setCustomStoreLink(linksStore && Boolean(selectSociaStoreId(getState()))));
    onCreateCatalog({
      message: values.message,
      telephone: showsPhone ? values.telephone : '',
      email: showsEmail ? values.email : '',
    });
    onContinue();
  };

  return (
    <Screen contentStyle={styles.content}>
      <Text category="t2" role="heading">
        Personaliza la página de bienvenida del catálogo
      </Text>
      <Text category="b2">
        Esta es la primera página que verán tus clientes cuando abran el catálogo. Asegúrate que tus
        datos de contacto estén correctos
      </Text>
      <Text category="b1">Agrega un mensaje de bienvenida para tus clientes</Text>
      <Form
        defaultValues={{ message, telephone: mobileTelephone ?? '', email: email ?? '' }}
        formButtonLabel="Crear catálogo"
        onBack={onGoBack}
        onSubmit={submit}
      >
        <View style={styles.fields}>
          <Text
            category="b12"
            style={[styles.counter, message.length >= LONGEST_MESSAGE && styles.full]}
          >
            {message.length}/{LONGEST_MESSAGE} caracteres
          </Text>
          <FormInput
            name="message"
            defaultValue={message}
            multiline
            validationRules={catalogWelcomeMessageValidators}
            styleText={styles.message}
            onChangeText={(next) => change({ message: next })}
            textInputProps={{ label: 'Mensaje de bienvenida' }}
          />
          <Text category="b1">Selecciona el método de contacto que quieres mostrar</Text>
          <Checkbox checked={showsPhone} onChange={(next) => change({ showsPhone: next })}>
            Teléfono celular
          </Checkbox>
          <EditableContactField type="phone" name="telephone" defaultValue={mobileTelephone} />
          <Checkbox checked={showsEmail} onChange={(next) => change({ showsEmail: next })}>
            Correo electrónico
          </Checkbox>
          <EditableContactField type="email" name="email" defaultValue={email} />
          {storeId ? (
            <>
              <Checkbox checked={linksStore} onChange={(next) => change({ linksStore: next })}>
                Tienda personalizada
              </Checkbox>
              <FormInput
                name="customStore"
                label="Su tienda virtual"
                disabled
                autoCapitalize={false}
                defaultValue={getCustomStoreUrl(storeId)}
              />
            </>
          ) : (
            <View style={styles.row}>
              <Checkbox
                checked={linksStore}
                style={styles.wish}
                onChange={(next) => change({ linksStore: next })}
              >
                Quiero crear una tienda personalizada
              </Checkbox>
              <Touchable
                role="button"
                aria-label="Qué es la tienda personalizada"
                hitSlop={20}
                onPress={explainStore}
              >
                <CircleInfo width={20} height={20} color={Colors.TEXT_BLACK_500} />
              </Touchable>
            </View>
          )}
          {linksStore && storePrices && (
            <Text category="b3">
              {`Los precios de tu tienda no son los de este catálogo: ahí tienes "${storePrices}". Los cambias en "Porcentaje de ganancias".`}
            </Text>
          )}
          <Divider />
          <Text category="b1" role="heading">
            Vista previa de tu página de bienvenida
          </Text>
          <WelcomePreview
            message={message}
            telephone={showsPhone ? mobileTelephone : undefined}
            email={showsEmail ? email : undefined}
            hasContact={showsPhone || showsEmail}
          />
        </View>
      </Form>
    </Screen>
  );
};

const explainStore = () =>
  showAlert({
    title: 'Crear Tienda Personalizada',
    message:
      'Tu tienda personalizada permitirá que tus clientes te hagan pedidos directamente y podrás verlos desde tu App. \n\n' +
      'Podrás configurar más opciones de tu Tienda Personalizada una vez que haya sido creada',
    buttons: [{ text: 'Ok' }],
  });

const styles = StyleSheet.create({
  content: { gap: 12 },
  fields: { gap: 12 },
  counter: { alignSelf: 'flex-end', color: Colors.GRAY_800 },
  full: { color: Colors.BRAND_RED_500 },
  message: { minHeight: 100, textAlignVertical: 'top' },
  wish: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
