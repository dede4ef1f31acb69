import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { XCircle } from '@/assets/icons/XCircle';
import { Divider } from '@/components/kit/Divider/Divider';
import { ErrorMessageBanner } from '@/components/kit/ErrorMessageBanner/ErrorMessageBanner';
import { Radio } from '@/components/kit/Radio/Radio';
import { Screen } from '@/components/kit/Screen/Screen';
import { StepButtons } from '@/components/kit/StepButtons/StepButtons';
import { Text } from '@/components/kit/Text/Text';
import type { AnswersVerificationResult, VerificationQuestion } from '@/domain/authentication';
import type { AuthRoutes, FlowScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import {
  selectAnswersVerification,
  selectVerificationQuestions,
  selectVerificationQuestionsStatus,
  userAuthStatusSelector,
} from '@/state/login/loginSelectors';
import { resetQuestionsStep } from '@/state/login/loginSlice';
import { getQuestions, verifyAnswers } from '@/state/session/activateAccount';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { RecaptchaModal } from './RecaptchaModal';
import { VerificationQuestionsSkeleton } from './VerificationQuestionsSkeleton';

interface VerificationQuestionsProps {
  navigation: FlowScreenProps<AuthRoutes, 'AccountActivation'>['navigation'];
  onContinue: (step: number) => void;
}

const warnings: Record<number, string> = {
  2: 'Una o más de tus respuestas son incorrectas. Tienes dos intentos más o puedes elegir otro método de verificación',
  1: 'Una o más de tus respuestas son incorrectas. Tienes un intento más o puedes elegir otro método de verificación',
};

type Picked = Record<VerificationQuestion['id'], VerificationQuestion['id']>;

/** The second step, where only she knows the answers. */
export const VerificationQuestions = ({ navigation, onContinue }: VerificationQuestionsProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const status = useSelector(selectVerificationQuestionsStatus);
  const { customer_id, customer_name } = useSelector(userAuthStatusSelector).userStatus;
  const questions = useSelector(selectVerificationQuestions) ?? [];
  const result = useSelector(selectAnswersVerification);
  const page = useRef<ScrollView>(null);
  const [picked, setPicked] = useState<Picked>({});
  const [warning, setWarning] = useState('');
  const [isChecking, setChecking] = useState(false);
  const [isSending, setSending] = useState(false);

  useEffect(() => {
    void dispatch(getQuestions());
    return () => void dispatch(resetQuestionsStep());
  }, [dispatch]);

  const goOn = useEffectEvent(
    ({ status: verdict, retries_available }: AnswersVerificationResult) => {
      if (verdict === 'SUCCESS') return onContinue(2);
      if (verdict === 'BLOCKED') {
        // Nothing is left to answer here when she comes back.
        onContinue(0);
        return navigation.navigate(Routes.BlockedAccount, { comeFromQuestions: true });
      }
      setWarning(warnings[retries_available ?? 0] ?? warning);
      page.current?.scrollTo({ y: 0 });
    },
  );
  useEffect(() => {
    if (result) goOn(result);
  }, [result]);

  const giveUp = useEffectEvent(() => onContinue(0));
  useEffect(() => {
    if (status === Status.FAILED) giveUp();
  }, [status]);

  const send = async () => {
    setChecking(false);
    setSending(true);
    await dispatch(
      verifyAnswers(
        questions.map((question) => ({
          ...question,
          options: question.options.map((option) => ({
            ...option,
            checked: option.id === picked[question.id],
          })),
        })),
      ),
    );
    setSending(false);
  };

  const isAnswered = questions.length > 0 && questions.every(({ id }) => id in picked);

  return (
    <Screen
      ref={page}
      footer={
        <StepButtons
          onGoBack={() => onContinue(0)}
          disabled={!isAnswered}
          isLoading={isSending}
          onContinue={() => setChecking(true)}
        />
      }
    >
      {warning !== '' && (
        <ErrorMessageBanner errorMessage={warning} icon={<XCircle width={25} height={25} />} />
      )}
      <Text category="t1" role="heading">
        Verificación con preguntas de seguridad
      </Text>
      {/* With a digit mistaken they are about somebody else, whom wrong answers would lock out. */}
      <Text category="b4" style={styles.account}>
        Socia ID: {customer_id}
        {customer_name && `\nNombre: ${customer_name}`}
      </Text>
      <Text category="b3" style={styles.subtitle}>
        Responde las siguientes preguntas referentes a tus transacciones con Corvessa.
      </Text>
      {status === Status.LOADING ? (
        <VerificationQuestionsSkeleton />
      ) : (
        questions.map(({ id, label, options }) => (
          <View key={id} role="radiogroup" aria-label={label}>
            <Text category="b3" style={styles.question}>
              {id}. {label}
            </Text>
            {options.map((option) => (
              <Radio
                key={option.id}
                checked={picked[id] === option.id}
                onPress={() => setPicked({ ...picked, [id]: option.id })}
              >
                <Text category="b5" style={styles.answer}>
                  {option.value}
                </Text>
              </Radio>
            ))}
            <Divider style={styles.line} />
          </View>
        ))
      )}
      {isChecking && <RecaptchaModal onSubmit={send} onClose={() => setChecking(false)} />}
    </Screen>
  );
};

const styles = StyleSheet.create({
  account: { marginTop: 12 },
  subtitle: { marginTop: 12, marginBottom: 24, color: Colors.GRAY_800 },
  question: { marginBottom: 8, color: Colors.GRAY_800 },
  answer: { flexShrink: 1, marginLeft: 10, color: Colors.GRAY_800 },
  line: { marginVertical: 16 },
});
