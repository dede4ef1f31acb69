import { NavigationContainer } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { CartItem } from '@/components/CartItem/CartItem';
import { CartModalContent } from '@/components/CartModalContent/CartModalContent';
import { ConfirmationTemplate } from '@/components/ConfirmationTemplate/ConfirmationTemplate';
import { ContestContentView } from '@/components/ContestContentView/ContestContentView';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { QuantitySelector } from '@/components/kit/QuantitySelector/QuantitySelector';
import { Text } from '@/components/kit/Text/Text';
import { TextLink } from '@/components/kit/TextLink/TextLink';
import { ModalStripeOxxoPayment } from '@/components/ModalStripeOxxoPayment/ModalStripeOxxoPayment';
import { NotificationPopover } from '@/components/NotificationPopover/NotificationPopover';
import { SearchHeader } from '@/components/SearchHeader/SearchHeader';
import { ShoppingListModal } from '@/components/ShoppingListModal/ShoppingListModal';
import { UpdateAppModal } from '@/components/UpdateAppModal/UpdateAppModal';
import type { CartLine, NewCartItem } from '@/domain/cart';
import {
  addingItemToCart,
  addingItemToCartSuccess,
  addingMultipleCartItems,
  addingMultipleCartItemsSuccess,
  setNewCartItem,
  setupCart,
} from '@/state/cart/cartSlice';
import { validateToken } from '@/state/session/restoreSession';
import { setMultipleItems } from '@/state/shoppingList/shoppingListSlice';
import { stateStore } from '@/state/store';
import { setAffiliationInfo } from '@/state/user/userSlice';
import { Colors } from '@/theme/colors';
import { showToast } from '@/utils/toast';
import { Section } from './Section';

const { dispatch, getState } = stateStore;

const boot = {
  productId: '421001',
  name: 'Botín Mezquite',
  thumbnail: '/productos/421001_1.jpg',
  price: 1299.5,
  attributes: { color: 'Negro', size: '25', sizeLabel: '25' },
} satisfies NewCartItem;

const lineOf = (sku: string, thumbnail: string): CartLine => ({
  ...boot,
  sku,
  thumbnail,
  model: '',
  division: '',
  imageUrls: [],
  priceCustomer: 1299.5,
  priceMember: 1099,
  qty: 2,
});

const bag = ['421001', '435320', '436615', '421002'].map((id) =>
  lineOf(id, `/productos/${id}_1.jpg`),
);

const tell = (text1: string) => showToast({ type: 'info', text1 });
const navigation = { navigate: (flow: string) => tell(flow) };

const Bars = () => (
  <Section title="SearchHeader">
    <View style={styles.wide}>
      <SearchHeader navigation={navigation} height={48} />
      <SearchHeader navigation={navigation} height={48} searchTerm="botas negras" />
    </View>
  </Section>
);

const line = { ...boot, image: boot.thumbnail, color: 'Negro', size: '25' };

const Lines = () => {
  const [qty, setQty] = useState(2);
  const editing = {
    ...line,
    qty,
    onEditItem: (_id: unknown, next: number) => setQty(next),
    onDelete: () => tell('Eliminado'),
  };
  return (
    <Section title="CartItem">
      <CartItem {...line} />
      <Divider />
      <CartItem {...editing} displayType="edit" onItemPress={() => tell('Producto')} />
      <Divider />
      <CartItem {...line} displayType="checkout" qty={12} />
      <Divider />
      <CartItem {...line} displayType="alternative" image="" name="Guía de devolución" qty={3} />
      <Divider />
      <CartItem {...editing} displayType="custom" displayImageBorders={false} />
      <Divider />
      <CartItem {...editing} displayType="custom" isEditing displayDelete={false} />
    </Section>
  );
};

const Quantities = () => {
  const [qty, setQty] = useState(1);
  const [share, setShare] = useState(99);
  return (
    <Section title="QuantitySelector, LinkButton">
      <View style={styles.row}>
        <QuantitySelector
          qty={qty}
          onAdd={() => setQty(qty + 1)}
          onRemove={() => setQty(qty - 1)}
        />
        <QuantitySelector
          percentage
          qty={share}
          onAdd={() => setShare(share + 1)}
          onRemove={() => setShare(share - 1)}
        />
      </View>
      <LinkButton label="¿Olvidaste tu contraseña?" onPress={() => tell('Contraseña')} />
      <LinkButton label="Ver términos y condiciones" underline gray textAlign="center" />
      <Text category="b2">
        Puedes consultar <TextLink label="nuestras tiendas" onPress={() => tell('Tiendas')} /> aquí.
      </Text>
    </Section>
  );
};

/** A button that shows something over the page until it closes itself. */
const Opener = ({
  name,
  prepare,
  children,
}: {
  name: string;
  prepare?: () => void;
  children: (isOpen: boolean, close: () => void) => ReactNode;
}) => {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button
        appearance="filled-inv"
        onPress={() => {
          prepare?.();
          setOpen(true);
        }}
      >
        {name}
      </Button>
      {children(isOpen, () => setOpen(false))}
    </>
  );
};

const fillBag = () => {
  dispatch(setNewCartItem(boot));
  dispatch(setupCart({ items: bag, itemsQty: 8, subtotalWithDiscount: 10396 }));
};
const addOne = () => {
  fillBag();
  dispatch(addingItemToCart());
  setTimeout(() => dispatch(addingItemToCartSuccess(boot)), 1500);
};
const addSeveral = () => {
  fillBag();
  dispatch(addingMultipleCartItems());
  setTimeout(() => dispatch(addingMultipleCartItemsSuccess()), 1500);
};

const Sheets = () => (
  <Section title="Sheets">
    <Opener name="Agregado, una pieza" prepare={addOne}>
      {(isVisible, close) => (
        <BottomSheetModal isVisible={isVisible} handleClose={close}>
          <CartModalContent onClose={close} />
        </BottomSheetModal>
      )}
    </Opener>
    <Opener name="Agregado, varias" prepare={addSeveral}>
      {(isVisible, close) => (
        <BottomSheetModal isVisible={isVisible} handleClose={close}>
          <CartModalContent onClose={close} displayType="multi" />
        </BottomSheetModal>
      )}
    </Opener>
    <Opener name="Forma de pago">
      {(isVisible, close) => (
        <ModalStripeOxxoPayment
          isVisible={isVisible}
          name="Ana López Ruiz"
          email="ana@correo.example"
          handleCardPayment={() => {
            close();
            tell('Con tarjeta');
          }}
          handleOxxoPayment={() => {
            close();
            tell('En OXXO');
          }}
          cancelStripePayment={({ code }) => {
            close();
            tell(code);
          }}
        />
      )}
    </Opener>
    <Opener
      name="Guardar en una lista"
      prepare={() => dispatch(setMultipleItems([{ sku: '43532072', quantity: 3 }]))}
    >
      {(isVisible, close) => (
        <ShoppingListModal
          isVisible={isVisible}
          handleClose={close}
          item={{ sku: '42100150', qty: 1 }}
        />
      )}
    </Opener>
    <Opener name="Actualización">
      {(isVisible) => <UpdateAppModal visible={isVisible} isForceUpdate={false} />}
    </Opener>
    <Opener name="Actualización obligatoria">
      {(isVisible) => <UpdateAppModal visible={isVisible} isForceUpdate />}
    </Opener>
  </Section>
);

const endMembership = () => {
  const { affiliationInformation } = getState().user;
  dispatch(
    setAffiliationInfo({
      ...affiliationInformation,
      affiliation_status: {
        ...affiliationInformation.affiliation_status,
        remaining_days: 5,
        display_alert: true,
        alert_message: 'Tu afiliación vence en 5 días. ',
      },
    }),
  );
};

const Pages = () => (
  <Section title="ConfirmationTemplate, ContestContentView">
    <View style={styles.page}>
      <ConfirmationTemplate
        icon={<CheckCircle width={72} height={72} color={Colors.BRAND_GREEN_700} />}
        title="¡Gracias por tu compra!"
        firstBody={<Text style={styles.centred}>Tu pedido 100045 está en camino.</Text>}
        buttonLabel="Seguir comprando"
        onPress={() => tell('Seguir comprando')}
      />
    </View>
    {['novedades', 'https://otra.example'].map((address) => (
      <Opener key={address} name={`Abrir ${address}`}>
        {(isOpen) =>
          isOpen && (
            <View style={styles.page}>
              <ContestContentView url={new URL(address, window.location.origin).href} />
            </View>
          )
        }
      </Opener>
    ))}
  </Section>
);

/** What lies over and around the screens. */
export const Shell = () => {
  useEffect(() => {
    void dispatch(validateToken());
  }, []);
  return (
    <Provider store={stateStore}>
      <NavigationContainer>
        <View>
          <NotificationPopover />
          <Section title="NotificationPopover">
            <Button appearance="filled-inv" onPress={endMembership}>
              Avisar del vencimiento
            </Button>
          </Section>
          <Bars />
          <Sheets />
          <Lines />
          <Quantities />
          <Pages />
        </View>
      </NavigationContainer>
    </Provider>
  );
};

const styles = StyleSheet.create({
  wide: { gap: 12, marginHorizontal: -16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  page: { height: 560, borderWidth: 1, borderColor: Colors.GRAY_300 },
  centred: { textAlign: 'center' },
});
