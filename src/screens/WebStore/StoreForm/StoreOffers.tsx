import { useFormContext, useFormState, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { FormCheckbox } from '@/components/kit/FormCheckbox/FormCheckbox';
import { Text } from '@/components/kit/Text/Text';
import { StoreSelect } from '@/components/StoreSelect/StoreSelect';
import type { SociaStoreData } from '@/domain/sociaStore';
import { selectUserFavoriteStore } from '@/state/user/userStoreSelectors';
import { Colors } from '@/theme/colors';

type Offers = Pick<
  SociaStoreData,
  'display_inventory_darkstore' | 'display_inventory_favorite_store'
>;

const fields = ['display_inventory_darkstore', 'display_inventory_favorite_store'] as const;

export const offersSomething = (offers: Offers): boolean => fields.some((field) => offers[field]);

interface StoreOffersProps {
  defaults: Offers;
  /** Otherwise only once she has tried to go on. */
  warnsAtOnce?: boolean;
}

/** Where the products come from that her clients see. Two boxes of the enclosing form. */
export const StoreOffers = ({ defaults, warnsAtOnce = false }: StoreOffersProps) => {
  const { control } = useFormContext<Offers>();
  const { isSubmitted } = useFormState({ control });
  const ticked = useWatch({ control, name: fields });
  const storeName = useSelector(selectUserFavoriteStore);
  const isEmpty = ticked.every((isTicked) => isTicked === false);
  return (
    <View>
      <Text category="b1" style={styles.title}>
        Quiero mostrarles a mis clientes productos de mi tienda
      </Text>
      <FormCheckbox
        name="display_inventory_darkstore"
        defaultValue={defaults.display_inventory_darkstore}
        testID="deliveryCheckboxID"
      >
        Que puedan ser entregados a mi domicilio
      </FormCheckbox>
      <FormCheckbox
        name="display_inventory_favorite_store"
        defaultValue={defaults.display_inventory_favorite_store}
        testID="storeCheckboxID"
      >
        <View style={styles.store}>
          <Text category="b2">Que puedo recoger en la tienda </Text>
          <StoreSelect
            customComponent={
              <Text category="b2" style={styles.link}>
                {storeName || 'Seleccionar tienda'}
              </Text>
            }
          />
        </View>
      </FormCheckbox>
      {isEmpty && (warnsAtOnce || isSubmitted) && (
        <Text category="b2" role="alert" style={styles.missing}>
          Debe seleccionar una de las opciones
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 12 },
  store: { flexDirection: 'row', flexWrap: 'wrap' },
  link: { color: Colors.BRAND_BLUE_500, textDecorationLine: 'underline' },
  missing: { color: Colors.BRAND_RED_600 },
});
