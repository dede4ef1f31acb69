import { useEffect } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { emptyProductRow } from '@/domain/productRows';
import type { FlowScreenProps, ProfileRoutes } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { multiOrderClear } from '@/state/multiOrder/multiOrderSlice';
import { MultiOrderForm } from './MultiOrderForm';

interface MultiOrderScreenProps extends FlowScreenProps<ProfileRoutes, 'MultiOrder'> {
  debounceTime?: number;
}

/** Many products at once, by their numbers: into the bag, or into a shopping list. */
export const MultiOrderScreen = ({ navigation, debounceTime = 800 }: MultiOrderScreenProps) => {
  const dispatch = useDispatch();
  const form = useForm({ defaultValues: { search: [emptyProductRow] } });

  useEffect(() => () => void dispatch(multiOrderClear()), [dispatch]);

  return (
    <Screen contentStyle={styles.content}>
      <Text category="b3">
        Realiza aquí tus pedidos de más de una pieza del mismo producto para agilizar tus compras
      </Text>
      <FormProvider {...form}>
        <MultiOrderForm
          debounceTime={debounceTime}
          onAdded={() => {
            navigation.goBack();
            navigation.navigate(Routes.CheckoutFlow, { screen: Routes.CartList });
          }}
        />
      </FormProvider>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: 20 },
});
