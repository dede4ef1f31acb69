import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';

/** False for a screen that a reload has put below others, until she comes back to it. */
export const useSeen = (): boolean => {
  const navigation = useNavigation();
  const [isSeen, setSeen] = useState(() => navigation.isFocused());
  useFocusEffect(useCallback(() => setSeen(true), []));
  return isSeen;
};
