import { StyleSheet, View } from 'react-native';
import { ChevronRight } from '@/assets/icons/ChevronRight';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { CreditState, type CreditStateValue } from '@/domain/credit';
import { Routes } from '@/routes/routes';
import { creditLists } from '@/screens/Credit/creditLists';
import { useCreditNavigation } from '@/screens/Credit/useCreditNavigation';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

const testIDs = {
  [CreditState.PAY]: 'pagoRealizadoID',
  [CreditState.FUTURES]: 'pagoFuturoID',
  [CreditState.ACTIVE]: 'creditosActivosID',
  [CreditState.SETTLE]: 'creditosLiquidadosID',
};

/** The way from one list to the others. */
export const CreditStateLinks = ({ type }: { type: CreditStateValue }) => {
  const navigation = useCreditNavigation();
  return (
    <View>
      {creditLists
        .filter(({ state }) => state !== type)
        .map(({ state, title }) => (
          <Touchable
            key={state}
            role="link"
            testID={testIDs[state]}
            style={styles.row}
            onPress={() => navigation.navigate(Routes.FinavelDetails, { state })}
          >
            <Text category="b3" style={styles.title}>
              {title}
            </Text>
            <ChevronRight width={20} height={20} color={Colors.TEXT_BLACK_500} />
          </Touchable>
        ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH_TARGET },
  title: { flex: 1 },
});
