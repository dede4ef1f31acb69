import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { stateStore } from '@/state/store';

const Stack = createNativeStackNavigator();

/** Shows a single page, the screen of a stack, without the rest of the app. */
export const showPage = (page: ReactElement) =>
  render(
    <Provider store={stateStore}>
      <NavigationContainer>
        <Stack.Navigator>{page}</Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
