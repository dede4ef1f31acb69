import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { Divider } from '@/components/kit/Divider/Divider';
import { Form } from '@/components/kit/Form/Form';
import { HeldForm } from '@/components/kit/Form/HeldForm';
import { KeptForm } from '@/components/kit/Form/KeptForm';
import { Screen } from '@/components/kit/Screen/Screen';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { fetchStores } from '@/state/productLocations/productLocationsOperations';
import type { AppDispatch } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { STORAGE_IDENTIFIERS } from '@/utils/storage';
import { NewOrderClient } from './NewOrderClient';
import { NewOrderPayment } from './NewOrderPayment';
import { NewOrderProducts } from './NewOrderProducts';
import { emptyOrder, type NewOrderValues } from './newOrderValues';
import { useNewOrder } from './useNewOrder';

/** A member writes down what a client has ordered by telephone or in person. */
export const SociaStoreNewOrder = ({
  navigation,
}: TabScreenProps<SalesRoutes, 'SociaStoreNewOrder'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const order = useNewOrder(() => navigation.replace(Routes.SociaStoreNewOrderSuccess));

  useEffect(() => {
    void dispatch(getContactsThunk());
    // Where a size is missing, her store is named.
    void dispatch(fetchStores({ loaded: false, latitude: 0, longitude: 0 }));
  }, [dispatch]);

  return (
    <Screen>
      <Form<NewOrderValues>
        mode="onChange"
        defaultValues={emptyOrder}
        formButtonLabel="Registrar pedido"
        isLoading={order.isLoading || order.isPlacing}
        onSubmit={order.register}
      >
        <HeldForm />
        <KeptForm
          storageKey={STORAGE_IDENTIFIERS.UNSENT_ORDER}
          mayBeSent={order.mayBePlaced}
          choice={order.paymentType}
          onGiveBack={order.choosePayment}
        />
        <NewOrderClient disabled={order.isPlacing} />
        <Divider />
        <NewOrderProducts
          changeItems={order.changeItems}
          removeItem={order.removeItem}
          disabled={order.isPlacing}
          hasItems={order.payment !== undefined}
          isWaiting={order.isWaiting}
        />
        {order.payment && (
          <NewOrderPayment
            {...order.payment}
            disabled={order.isLoading}
            onChoose={order.choosePayment}
          />
        )}
      </Form>
    </Screen>
  );
};
