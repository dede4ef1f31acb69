import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pin } from '@/assets/icons/Pin';
import { Refresh } from '@/assets/icons/Refresh';
import { ShieldCheck } from '@/assets/icons/ShieldCheck';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { EmbeddedPage } from '@/components/kit/EmbeddedPage/EmbeddedPage';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { SHIPPING_POLICY_URL } from '@/config/links';
import { Colors } from '@/theme/colors';
import { useSheet } from '@/utils/useSheet';

/** The web shop's own frame has no place inside the app. */
const HIDE_FRAME = `
for (const part of [document.querySelector('.bg-white'), document.querySelector('footer')]) {
  if (part) part.style.display = 'none';
}
true;`;

/** What the shop promises for every product. */
export const PaymentShippingReturns = () => {
  const policy = useSheet();
  return (
    <View style={styles.section}>
      <Assurance
        icon={<ShieldCheck width={40} height={40} color={Colors.BRAND_PINK_600} />}
        title="Compra 100% segura"
        text="Pago rápido y seguro. Paga con Visa, Mastercard, transferencia o deposita en Oxxo"
      />
      <Assurance
        icon={<Refresh width={38} height={38} color={Colors.BRAND_PINK_600} />}
        title="Devolución y envío fáciles"
        text="¿No te quedaron? Te los cambiamos hasta 30 días."
      >
        <LinkButton
          label="Política de envíos y devoluciones"
          underline
          hitSlop={{ top: 10, bottom: 10 }}
          onPress={policy.open}
        />
      </Assurance>
      <Assurance
        icon={<Pin width={45} height={45} color={Colors.BRAND_PINK_600} />}
        title="Recibir o recoger en la tienda"
        text="Este artículo está disponible para su compra online o para recogerlo en la tienda más cercana."
      />
      <BottomSheetModal
        isVisible={policy.isOpen}
        handleClose={policy.close}
        fullScreen
        showCloseButton
        accessibilityLabel="Política de envíos y devoluciones"
      >
        <View style={styles.page}>
          <EmbeddedPage
            url={SHIPPING_POLICY_URL}
            title="Política de envíos y devoluciones"
            script={HIDE_FRAME}
          />
        </View>
      </BottomSheetModal>
    </View>
  );
};

interface AssuranceProps {
  icon: ReactNode;
  title: string;
  text: string;
  children?: ReactNode;
}

const Assurance = ({ icon, title, text, children }: AssuranceProps) => (
  <View style={styles.promise}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.texts}>
      <Text category="b1">{title}</Text>
      <Text category="b2">{text}</Text>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 20, paddingHorizontal: 16, paddingBottom: 20 },
  promise: { flexDirection: 'row', gap: 12 },
  icon: { width: 45, alignItems: 'center' },
  texts: { flex: 1, gap: 4 },
  page: { flex: 1, paddingTop: 48 },
});
