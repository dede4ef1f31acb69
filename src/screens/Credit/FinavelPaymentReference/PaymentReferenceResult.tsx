import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Share } from '@/assets/icons/Share';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { TextLink } from '@/components/kit/TextLink/TextLink';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { copyToClipboard } from '@/platform/clipboard';
import { Routes } from '@/routes/routes';
import { CreditDetailLinks } from '@/screens/Credit/CreditDetailLinks';
import { CreditDivider } from '@/screens/Credit/CreditDivider';
import { useCreditNavigation } from '@/screens/Credit/useCreditNavigation';
import { recallPaymentReference } from '@/state/finavel/finavelOperations';
import { selectUserPaymentReference } from '@/state/finavel/finavelSelectors';
import { findLastDay } from '@/state/finavel/rememberReference';
import type { AppDispatch } from '@/state/store';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { formatPrice } from '@/utils/formatting';
import { showToast, showToastError, showToastSuccess } from '@/utils/toast';
import { useAppReturn } from '@/utils/useAppReturn';
import { useSheet } from '@/utils/useSheet';
import {
  BBVA,
  ChedrauiIcon,
  CirculoK,
  FarmaciaBenavides,
  FarmaciaDelAhorro,
  SevenIcon,
} from './networkLogos';
import { QuestionSheet } from './QuestionSheet';
import { shareScreen } from './shareScreen';
import { useGetReferenceTexts } from './useGetReferenceTexts';

interface PaymentReferenceResultProps {
  /** Back to the amounts. */
  onEdit: () => void;
}

/** With what she pays what she has promised, and where. */
export const PaymentReferenceResult = ({ onEdit }: PaymentReferenceResultProps) => {
  const { paymentReference, isLoading } = useSelector(selectUserPaymentReference);
  if (isLoading) {
    return (
      <Screen contentStyle={styles.middle}>
        <ActivityIndicator />
      </Screen>
    );
  }
  if (!paymentReference?.referencias) {
    return (
      <Screen contentStyle={styles.middle}>
        <Text category="b3" style={styles.failure}>
          Hubo un problema con la generación de la referencia de pago.
        </Text>
        <Button size="large" style={styles.back} onPress={onEdit}>
          Volver
        </Button>
      </Screen>
    );
  }
  return <References onEdit={onEdit} />;
};

const References = ({ onEdit }: PaymentReferenceResultProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const navigation = useCreditNavigation();
  const { paymentTotal, paymentReference } = useSelector(selectUserPaymentReference);
  const texts = useGetReferenceTexts(paymentReference);
  const question = useSheet();
  const [isSharing, setSharing] = useState(false);
  const [lastDay] = useState(findLastDay);

  // The page may have stayed open overnight.
  const lookAgain = async () => {
    if (await dispatch(recallPaymentReference())) return;
    // She may have paid with it.
    showToast({
      type: 'info',
      text1: 'Tu referencia ya no es válida. Si aún no has pagado, genera otra.',
    });
    onEdit();
  };
  useAppReturn(() => void lookAgain());

  // The button looks the same meanwhile, for it is in the picture.
  const share = async () => {
    setSharing(true);
    await shareScreen();
    setSharing(false);
  };

  return (
    <Screen>
      <View style={styles.top}>
        <View style={styles.total}>
          <Text category="b4">Total a pagar: {formatPrice(paymentTotal)}</Text>
          <LinkButton label="Editar referencia de pago" onPress={question.open} />
        </View>
        <Touchable role="button" disabled={isSharing} style={styles.share} onPress={share}>
          <Text category="b5">Compartir</Text>
          <Share width={20} height={20} />
        </Touchable>
      </View>
      {/* Whoever gets the picture may pay another day, or live where it is earlier. */}
      {lastDay && (
        <Text category="b5">Referencia válida hasta las 10pm (hora del centro) del {lastDay}</Text>
      )}
      <CreditDivider />
      <Paragraph>
        {apart(texts.datalogicTextWithoutCode)}
        <Code code={texts.datalogicReference} />
      </Paragraph>
      <View style={styles.logos}>
        <FarmaciaDelAhorro />
        <SevenIcon />
        <ChedrauiIcon />
        <CirculoK />
        <FarmaciaBenavides />
      </View>
      <CreditDivider />
      <Paragraph>
        {apart(texts.BBVAFirstPart)}
        <Code code={texts.BBVAReference} />
        {apart(texts.BBVASecondPart)}
        <Code code={texts.BBVAConvenio} />
      </Paragraph>
      <BBVA />
      <CreditDivider />
      <Paragraph>
        {apart(texts.tiendaTextWithoutCode)}
        <Code code={texts.tiendaReference} />
      </Paragraph>
      <AlertContainer type="info" message="Puedes presionar en los códigos para copiarlos" />
      <Button
        appearance="filled-inv"
        size="large"
        style={styles.summary}
        onPress={() => navigation.popTo(Routes.Finavel)}
      >
        Volver a mi resumen
      </Button>
      <CreditDivider />
      <CreditDetailLinks />
      <QuestionSheet
        isVisible={question.isOpen}
        title="Editar referencia de pago"
        text="Ya realizaste una referencia de pago, presiona el siguiente botón para editarla con montos diferentes."
        action="Editar"
        onClose={question.close}
        onPress={onEdit}
      />
    </Screen>
  );
};

/** A code doesn't run into what stands before it, also where the text doesn't lead up to it. */
const apart = (text: string) => (/\s$/.test(text) ? text : `${text} `);

const Paragraph = ({ children }: { children: ReactNode }) => (
  <Text category="b3" style={styles.paragraph}>
    {children}
  </Text>
);

const copy = async (code: string) => {
  if (await copyToClipboard(code)) showToastSuccess('¡Código copiado!');
  else showToastError('No pudimos copiar el código.');
};

/** A code that she pays with; a tap copies it. Without one there is nothing to tap. */
const Code = ({ code }: { code?: string | number }) => {
  if (code == null || code === '') return null;
  const text = String(code);
  return (
    <TextLink
      role="button"
      label={text}
      category="b4"
      accessibilityLabel={`Copiar ${text}`}
      onPress={() => void copy(text)}
    />
  );
};

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center', gap: 24 },
  failure: { maxWidth: 320, textAlign: 'center' },
  back: { alignSelf: 'stretch' },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  total: { flex: 1, alignItems: 'flex-start', gap: 8 },
  share: { minHeight: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center', gap: 8 },
  paragraph: { marginBottom: 12, lineHeight: 28 },
  logos: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  summary: { marginTop: 16 },
});
