import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from '@/assets/icons/Card';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { Input } from '@/components/kit/Input/Input';
import { Text } from '@/components/kit/Text/Text';
import { CASH_TAKES_TIME } from '@/domain/payment';
import type { CardPaymentFailure } from '@/platform/cardPaymentsTypes';
import { Colors } from '@/theme/colors';
import { OxxoLogo } from './OxxoLogo';

interface ModalStripeOxxoPaymentProps {
  isVisible: boolean;
  /** Of the payer; they go on the voucher. */
  name: string;
  email: string;
  handleCardPayment: () => void;
  handleOxxoPayment: () => void;
  cancelStripePayment: (failure: CardPaymentFailure) => void;
}

/** Lets the customer choose how she pays; its owner closes it and takes the payment. */
export const ModalStripeOxxoPayment = ({
  isVisible,
  cancelStripePayment,
  ...payment
}: ModalStripeOxxoPaymentProps) => {
  const cancel = () =>
    cancelStripePayment({ code: 'user_cancelled', message: 'User cancelled payment' });
  return (
    <BottomSheetModal
      isVisible={isVisible}
      accessibilityLabel="Forma de pago"
      // Nobody should give up a payment by a careless gesture.
      handleClose={() => {}}
      swipeDirection={null}
      onBackdropPress={cancel}
    >
      <Choice {...payment} cancel={cancel} />
    </BottomSheetModal>
  );
};

type ChoiceProps = Omit<ModalStripeOxxoPaymentProps, 'isVisible' | 'cancelStripePayment'> & {
  cancel: () => void;
};

const Choice = ({ name, email, handleCardPayment, handleOxxoPayment, cancel }: ChoiceProps) => {
  const [isCash, setCash] = useState(false);
  return (
    <View style={styles.panel}>
      <CloseButton iconSize={12} color={Colors.GRAY_800} style={styles.close} onPress={cancel} />
      <View style={styles.tiles} role="radiogroup" aria-label="Forma de pago">
        <Tile label="Tarjeta" isChosen={!isCash} onPress={() => setCash(false)}>
          <Card width={24} height={24} color={Colors.GRAY_800} />
        </Tile>
        <Tile label="Pago en efectivo" isChosen={isCash} onPress={() => setCash(true)}>
          <OxxoLogo width={50} height={24} />
        </Tile>
      </View>
      {isCash ? (
        <View style={styles.details}>
          <Detail label="Correo electrónico" value={email} />
          <Detail label="Nombre completo" value={name} />
          <Text category="b12">{CASH_TAKES_TIME}</Text>
        </View>
      ) : (
        <View style={[styles.details, styles.centred]}>
          <Text style={styles.explanation}>
            Para pago con tarjeta de crédito o débito da clic en el botón de abajo.
          </Text>
        </View>
      )}
      <Button
        size="large"
        testID="keepBuyingButtonTestID"
        onPress={isCash ? handleOxxoPayment : handleCardPayment}
      >
        {`Pagar ${isCash ? 'en OXXO' : 'con tarjeta'}`}
      </Button>
    </View>
  );
};

interface TileProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  children: ReactNode;
}

const Tile = ({ label, isChosen, onPress, children }: TileProps) => (
  <Pressable
    role="radio"
    aria-label={label}
    aria-checked={isChosen}
    style={({ pressed }) => [styles.tile, isChosen && styles.chosen, pressed && styles.pressed]}
    onPress={onPress}
  >
    {children}
    <Text category="b12">{label}</Text>
  </Pressable>
);

const Detail = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.detail}>
    <Text category="b9">{label}</Text>
    <Input label={label} value={value} disabled />
  </View>
);

const styles = StyleSheet.create({
  panel: { padding: 16, gap: 20 },
  close: { alignSelf: 'flex-start' },
  tiles: { flexDirection: 'row', gap: 12 },
  tile: {
    flex: 1,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.GRAY_400,
  },
  chosen: { borderColor: Colors.BRAND_PINK_500 },
  pressed: { backgroundColor: Colors.GRAY_200 },
  // The sheet keeps its height whichever way is chosen.
  details: { minHeight: 236, gap: 12 },
  centred: { justifyContent: 'center' },
  explanation: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
  detail: { gap: 8 },
});
