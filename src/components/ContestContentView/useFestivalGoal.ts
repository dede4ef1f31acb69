import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { selectFestivalGoal } from '@/state/myOrdersData/myOrdersDataSelectors';

/**
 * Whether a screen shows her goal in the sales festival, or keeps its place. Once that is closed, it
 * opens on her next visit only: what lies below is in use.
 */
export const useFestivalGoal = () => {
  const goal = useSelector(selectFestivalGoal);
  const isFocused = useIsFocused();
  const [shown, setShown] = useState({ goal, isFocused });
  const isVisitNew = shown.isFocused !== isFocused;
  if (isVisitNew || (shown.goal !== goal && shown.goal !== 'none')) setShown({ goal, isFocused });
  return shown.goal;
};
