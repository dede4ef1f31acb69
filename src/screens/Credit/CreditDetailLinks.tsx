import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { CreditState } from '@/domain/credit';
import { Routes } from '@/routes/routes';
import { creditLists } from './creditLists';
import { useCreditNavigation } from './useCreditNavigation';

const testIDs = {
  [CreditState.PAY]: 'pressPayLinkButtonID',
  [CreditState.FUTURES]: 'pressFuturesLinkButtonID',
  [CreditState.ACTIVE]: 'pressActiveLinkButtonID',
  [CreditState.SETTLE]: 'pressSettleLinkButtonID',
};

/** Leads to the lists of her credits and payments. */
export const CreditDetailLinks = () => {
  const navigation = useCreditNavigation();
  return (
    <View style={styles.links}>
      {creditLists.map(({ state, title }) => (
        <LinkButton
          key={state}
          label={title}
          category="b14"
          testID={testIDs[state]}
          hitSlop={{ top: 10, bottom: 10, left: 20, right: 20 }}
          style={styles.link}
          onPress={() => navigation.navigate(Routes.FinavelDetails, { state })}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  links: { gap: 20, alignItems: 'flex-start' },
  link: { alignSelf: 'flex-start' },
});
