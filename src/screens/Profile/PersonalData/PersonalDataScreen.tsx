import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { selectPersonalDataState } from '@/state/personalData/personalDataSelectors';
import { personalDataReset } from '@/state/personalData/personalDataSlice';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { showToastSuccess } from '@/utils/toast';
import { PersonalDataForm } from './PersonalDataForm';

/** What the shop knows of her, and the way to another password. */
export const PersonalDataScreen = () => {
  const dispatch = useDispatch();
  const customerId = useSelector(selectUserCustomerId);
  const { status } = useSelector(selectPersonalDataState);

  useEffect(() => {
    // Other screens change these data, too.
    if (status === Status.SUCCESS) showToastSuccess('Sus datos se actualizaron correctamente');
  }, [status]);
  useEffect(() => () => void dispatch(personalDataReset()), [dispatch]);

  return (
    <Screen>
      <View style={styles.intro}>
        <Text category="b3" style={styles.text}>
          Desde aquí podrás actualizar, administrar y consultar tu actividad dentro de la tienda en
          línea de Corvessa Número de afiliación.
        </Text>
        <Text category="b4" style={styles.text}>
          Corvessa: {customerId}
        </Text>
      </View>
      <PersonalDataForm />
    </Screen>
  );
};

const styles = StyleSheet.create({
  intro: { gap: 12, marginBottom: 24 },
  text: { color: Colors.GRAY_800 },
});
