/*
 * Loads a member's store and lets her edit its photo, welcome message, contacts, offers and
 * margins on one page. Values come from three places: the form's own fields reach save as its
 * argument, what she changed beside them is in chosen, and margin edits are in Redux. Saving
 * checks offers and margins, joins the three into one updateSociaStoreData call and goes back only
 * when that is done.
 */
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Divider } from '@/components/kit/Divider/Divider';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { cloudinaryUrl } from '@/config/buildSettings';
import { sociaStorePictureSize } from '@/config/imageSizes';
import type { SociaStoreData } from '@/domain/sociaStore';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { PhotoPicker } from '@/screens/WebStore/PhotoPicker/PhotoPicker';
import { StoreContact } from '@/screens/WebStore/StoreForm/StoreContact';
import { StoreMarginSettings } from '@/screens/WebStore/StoreForm/StoreMarginSettings';
import { offersSomething, StoreOffers } from '@/screens/WebStore/StoreForm/StoreOffers';
import { WelcomeMessageInput } from '@/screens/WebStore/StoreForm/WelcomeMessageInput';
import { StorePhoto } from '@/screens/WebStore/StorePhoto';
import { useStoreToEdit } from '@/screens/WebStore/useOwnStore';
import { checkMargins } from '@/state/myMargins/checkMargins';
import {
  selectEditedMargins,
  selectLocalEarningsMargin,
} from '@/state/myMargins/myMarginsSelectors';
import { useSavedMargins } from '@/state/myMargins/useMargins';
import { updateSociaStoreData } from '@/state/sociaStore/sociaStoreOperations';
import { selectSociaStoreUpdateLoading } from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { useHeldPage } from '@/utils/useHeldPage';
import { useLatest } from '@/utils/useLatest';

/**
 * Only goBack is asked for, so whoever renders the page needs no more of a navigation than that.
 */
type Navigation = Pick<TabScreenProps<SalesRoutes, 'EditInformation'>['navigation'], 'goBack'>;

/** A member changes what her store shows and what it sells at. */
export const EditInformation = ({ navigation }: { navigation: Navigation }) => (
  <Screen scrolls={false}>
    <Loadable {...useStoreToEdit()} failure="No pudimos cargar tu tienda">
      {(data) => <StoreEditor store={data} navigation={navigation} />}
    </Loadable>
  </Screen>
);

interface StoreValues
  extends Pick<SociaStoreData, 'display_inventory_darkstore' | 'display_inventory_favorite_store'> {
  phone: string;
  /**
   * Decides whether phone is sent: when it is false, the key is left out of the changes.
   */
  phone_check: boolean;
  email: string;
  email_check: boolean;
}

/** What she changes beside the form's own fields. */
interface StoreChoice {
  /**
   * Here and in the fields below, undefined means untouched, which keeps that apart from a text
   * she has emptied.
   */
  photo?: string;
  phone?: string;
  email?: string;
  message?: string;
}

const StoreEditor = ({ store, navigation }: { store: SociaStoreData; navigation: Navigation }) => {
  const dispatch = useDispatch<AppDispatch>();
  const isSaving = useSelector(selectSociaStoreUpdateLoading);
  const margins = useSelector(selectLocalEarningsMargin);
  const edited = useSelector(selectEditedMargins);
  const [chosen, setChosen] = useState<StoreChoice>({});
  const marginsReading = useSavedMargins();
  // Until the saved margins are read, edits to them are neither counted, checked nor sent, so a
  // failed reading doesn't keep her from saving the rest.
  const areMarginsKnown = marginsReading.status === Status.SUCCESS;
  const areMarginsChanged = areMarginsKnown && Object.keys(edited).length > 0;
  const editedMargins = areMarginsChanged ? edited : undefined;
  // The message falls back to the store's only while it is undefined, so a field she empties stays
  // empty instead of filling up again.
  const { photo, phone, email, message = store.welcome_message ?? '' } = chosen;
  // Merges into the state as it is by then, so two changes in a row don't undo each other.
  const choose = (next: StoreChoice) => setChosen((before) => ({ ...before, ...next }));
  // The message is compared with the store's, so typing the old one back undoes the change. Photo,
  // phone and email count as changed once they are set, even to the value they had.
  const isChanged =
    areMarginsChanged ||
    message !== (store.welcome_message ?? '') ||
    [photo, phone, email].some((it) => it !== undefined);
  // The hold is let go while saving, just as HeldForm is left out below, and returns if the save
  // fails, since the changes are still there.
  useHeldPage(isChanged && !isSaving);
  const savings = useLatest();
  const page = useRef<ScrollView>(null);
  // A ref is enough: it is read only when saving, and a new layout needs no redraw.
  const offersPlace = useRef(0);

  const save = async (values: StoreValues) => {
    if (!offersSomething(values)) {
      // What is missing may be out of sight.
      page.current?.scrollTo({ y: offersPlace.current });
      return;
    }
    if (areMarginsKnown && !checkMargins(margins)) return;
    // Asked again after the request has ended, so that only the latest save may leave the page.
    const isAwaited = savings.begin();
    // Emptying a message of "Hola" and saving sends "Hola", as a blank one falls back to what the
    // store had. The conditional spreads add a key only when there is something to send, so an
    // untouched photo is left out.
    const changes = {
      welcome_message: message.trim() || (store.welcome_message ?? ''),
      ...(photo && { photo }),
      ...(values.phone_check && { phone: phone ?? values.phone }),
      ...(values.email_check && { email: values.email }),
      ...(email && { exmail: email }),
      display_inventory_darkstore: values.display_inventory_darkstore,
      display_inventory_favorite_store: values.display_inventory_favorite_store,
    };
    const { how } = await dispatch(updateSociaStoreData(changes, editedMargins));
    // What couldn't be saved is still here to be sent again.
    if (isAwaited() && how === 'done') navigation.goBack();
  };

  return (
    <Form<StoreValues>
      formButtonLabel="Guardar"
      isLoading={isSaving}
      onSubmit={save}
      frame={(fields, button) => (
        <Screen ref={page} testID="viewAffiliate" contentStyle={styles.content} footer={button}>
          {fields}
        </Screen>
      )}
    >
      {!isSaving && <HeldForm />}
      <View style={styles.texts}>
        <Text category="t2" role="heading">
          Bienvenida a tus clientes
        </Text>
        <Text category="b2" style={styles.note}>
          Personaliza la foto y mensaje de bienvenida que tus clientes verán al abrir tu tienda
        </Text>
      </View>
      <PhotoPicker onSelect={(next) => choose({ photo: next })}>
        <View style={styles.photo}>
          <StorePhoto
            uri={photo ?? (store.photo && `${cloudinaryUrl}${sociaStorePictureSize}${store.photo}`)}
            size={40}
          />
          <Text category="b2" style={styles.link}>
            Cambiar foto
          </Text>
        </View>
      </PhotoPicker>
      <WelcomeMessageInput
        value={message}
        kept={store.welcome_message ?? undefined}
        onChange={(next) => choose({ message: next })}
      />
      <Divider />
      <View style={styles.texts}>
        <Text category="b1">Métodos de contacto para tus clientes</Text>
        <Text category="b2" style={styles.note}>
          Elige los métodos de contacto que quieres mostrar a tus clientes en tu tienda
        </Text>
      </View>
      <View>
        <StoreContact
          type="phone"
          value={phone ?? store.phone}
          onChangeValue={(next) => choose({ phone: next })}
        />
        <StoreContact
          type="email"
          value={email ?? store.email}
          onChangeValue={(next) => choose({ email: next })}
        />
      </View>
      <Divider />
      <View
        onLayout={({ nativeEvent }) => {
          // This y is measured from the parent view, so it fits scrollTo only while this View lies
          // directly in the scrolled content. Wrapped in another view, it would make save scroll
          // to the wrong place.
          offersPlace.current = nativeEvent.layout.y;
        }}
      >
        <StoreOffers defaults={store} warnsAtOnce />
      </View>
      <Divider />
      <Loadable
        status={marginsReading.status}
        data={areMarginsKnown || null}
        failure="No pudimos cargar tus márgenes"
        onRetry={marginsReading.retry}
      >
        {() => <StoreMarginSettings />}
      </Loadable>
    </Form>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16 },
  note: { color: Colors.GRAY_800 },
  photo: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 4 },
  link: { color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
  texts: { gap: 4 },
});
