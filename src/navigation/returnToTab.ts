import { type NavigationAction, type ParamListBase, TabActions } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

interface Screen {
  navigation: NativeStackNavigationProp<ParamListBase>;
  route: { params?: { from?: string } };
}

/** Whoever goes back from a screen that she has opened from another tab comes out there. */
export const returnToTab = (
  { navigation, route }: Screen,
  { type }: Pick<NavigationAction, 'type'>,
): void => {
  const { from } = { ...route.params };
  const isWayBack = type === 'GO_BACK' || type === 'POP';
  if (from && isWayBack && navigation.isFocused()) {
    navigation.getParent()?.dispatch(TabActions.jumpTo(from));
  }
};
