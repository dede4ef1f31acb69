import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Plus } from '@/assets/icons/Plus';
import { Message } from '@/components/kit/Message/Message';
import { Screen } from '@/components/kit/Screen/Screen';
import { tellName } from '@/domain/clients';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import type { AppDispatch } from '@/state/store';
import { createNewContactThunk } from '@/state/user/contactsOperations';
import { column } from '@/theme/surfaces';
import { CallButton } from './CallButton';
import { ClientModalForm } from './ClientModalForm';
import { HeaderButton } from './HeaderButton';
import { SearchClientList } from './SearchClientList';

/** A member's address book: whom she sells to. */
export const MyClientsContainer = ({ navigation }: TabScreenProps<SalesRoutes, 'MyClients'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isAdding, setAdding] = useState(false);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderButton label="Agregar cliente" icon={Plus} onPress={() => setAdding(true)} />
      ),
    });
  }, [navigation]);

  return (
    <Screen scrolls={false} contentStyle={styles.screen}>
      <SearchClientList
        onPressRow={(clientDetails) => navigation.navigate(Routes.ClientDetails, { clientDetails })}
        RowAccessoryRight={(client) =>
          Boolean(client.phone) && <CallButton phone={client.phone} name={tellName(client)} />
        }
        EmptyContactsComponent={
          <Message
            title="Aún no tienes ningún contacto."
            action="Agregar contacto"
            onPress={() => setAdding(true)}
          />
        }
      />
      <ClientModalForm
        visible={isAdding}
        onClose={() => setAdding(false)}
        onSubmit={(client) => dispatch(createNewContactThunk(client))}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({ screen: { ...column, paddingHorizontal: 16, paddingTop: 16 } });
