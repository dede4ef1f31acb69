import { useState } from 'react';
import { Provider } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { PreferredStoreButton } from '@/components/PreferredStoreButton/PreferredStoreButton';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import { stateStore } from '@/state/store';
import { updateSetStoreRequired } from '@/state/user/userSlice';
import { Section } from './Section';

const kinds = ['success', 'info', 'warning', 'danger', 'gray'] as const;

const ListStore = () => {
  const [storeId, setStoreId] = useState(12);
  const [heard, setHeard] = useState('');
  return (
    <>
      <StoreSelect
        accessibilityLabel="Tienda de la lista"
        title="Selecciona una tienda"
        selectedStoreId={storeId}
        handleStoreSelect={setStoreId}
        onSelect={(name, id) => setHeard(`${name}, ${id}`)}
      />
      <Text category="b12">Elegida: {heard}</Text>
    </>
  );
};

export const Stores = () => (
  <Provider store={stateStore}>
    <Section title="StoreSelect">
      <StoreSelect />
      <StoreSelect status="danger" />
      <StoreSelect disabled accessibilityLabel="Tienda fija" />
      <ListStore />
    </Section>
    <Section title="PreferredStoreButton">
      <StoreSelect customComponent={<PreferredStoreButton />} showsSelectAutomatically />
      <Button
        appearance="link"
        onPress={() => void stateStore.dispatch(updateSetStoreRequired(true))}
      >
        Pedir una tienda
      </Button>
    </Section>
    <Section title="AlertContainer">
      {kinds.map((type) => (
        <AlertContainer
          key={type}
          type={type}
          message="Tu mercancía no está garantizada hasta recibir tu pago."
        />
      ))}
    </Section>
  </Provider>
);
