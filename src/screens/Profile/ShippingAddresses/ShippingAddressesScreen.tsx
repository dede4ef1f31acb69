import { useSelector } from 'react-redux';
import { TabsComponent } from '@/components/TabsComponent/TabsComponent';
import { remoteConfigs } from '@/config/remoteConfig';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { whiteContainerStyles } from '@/theme/whiteContainerStyles';
import { useRemoteValue } from '@/utils/remoteValue';
import { ContactsAddresses } from './ContactsAddresses';
import { MyAddresses } from './MyAddresses';

/** Her own addresses and, for a member who may send orders to them, those of her clients. */
export const ShippingAddressesScreen = () => {
  const isMember = useSelector(selectUserIsSocia);
  const canShipToClients = useRemoteValue(remoteConfigs.shipOrderCustomerHouseFeature);
  if (!isMember || !canShipToClients) return <MyAddresses />;
  return (
    <TabsComponent
      firstTabTitle="De mis clientes"
      FirstTabComponent={<ContactsAddresses />}
      secondTabTitle="Mías"
      SecondTabComponent={<MyAddresses />}
      defaultTab={2}
      useScrollView={false}
      isOverColumn
      tabsContainerStyle={whiteContainerStyles.container}
    />
  );
};
