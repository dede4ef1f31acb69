import type { SociaStoreData } from '@/domain/sociaStore';
import { createSociaStore, getUserStoreById, updateSociaStore } from '@/services/customerService';
import { updateUserEarningsMargins } from '@/state/product/marginOperations';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { setSociaStoreId } from '@/state/user/userSlice';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { SOCIA_STORE } from '@/utils/logSteps';
import { getValidPhoneFormat } from '@/utils/phoneNumbers';
import { showToastError, showToastSuccess } from '@/utils/toast';
import { selectSociaStoreId } from './sociaStoreSelectors';
import {
  creatingSociaStore,
  creatingSociaStoreFailed,
  creatingSociaStoreSuccess,
  fetchingSociaStoreData,
  fetchingSociaStoreDataFailed,
  fetchingSociaStoreDataSuccess,
  setUserPersonalData,
  updatingSociaStoreData,
  updatingSociaStoreDataFailed,
  updatingSociaStoreDataFinish,
  updatingSociaStoreDataSuccess,
} from './sociaStoreSlice';

interface NewStore extends Pick<SociaStoreData, 'store_id' | 'welcome_message' | 'photo'> {
  /** The store sells at what she earns already. Otherwise the margins that she edited are saved. */
  keepsMargins?: boolean;
}

/** Opens her store for the person in `userPersonalData`. Answers whether it worked. */
export const createSociaStoreThunk =
  ({ keepsMargins = false, ...store }: NewStore): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const { user, myMargins, sociaStore } = getState();
    dispatch(creatingSociaStore());
    const margins = keepsMargins ? user.earningsMargin : myMargins.localEarningsMargin;
    try {
      if (!sociaStore.userPersonalData) throw new Error('Nobody to open a store for');
      const created = await createSociaStore({
        ...margins,
        ...store,
        ...sociaStore.userPersonalData,
      });
      if (!isSameSession()) return true;
      if (!keepsMargins) void dispatch(updateUserEarningsMargins(user.customerId, margins));
      dispatch(setSociaStoreId(created.store_id ?? null));
      dispatch(creatingSociaStoreSuccess());
      showToastSuccess('¡Tienda creada con éxito!');
      return true;
    } catch (error) {
      logWarning({
        message: `Error creating socia store: ${error}`,
        // Neither her picture nor how to reach her.
        storeCreationBody: { ...margins, store_id: store.store_id },
        customerId: user.customerId,
        step: SOCIA_STORE.CREATE_SOCIA_STORE,
      });
      if (!isSameSession()) return false;
      dispatch(creatingSociaStoreFailed());
      showToastError('Ocurrió un error al crear la tienda.\nPor favor, vuelva a intentarlo.');
      return false;
    }
  };

/** Opens a store without asking her anything. */
export const createDefaultSociaStoreThunk =
  (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
    const { customerId, personalData } = getState().user;
    const { firstName = '', fatherLastName = '', mobileTelephone, email } = personalData ?? {};
    dispatch(
      setUserPersonalData({
        customer_id: customerId,
        first_name: firstName,
        last_name: fatherLastName,
        // Only what clients can reach her by.
        phone: mobileTelephone ? getValidPhoneFormat(mobileTelephone) : undefined,
        email: email || undefined,
        display_inventory_darkstore: true,
        display_inventory_favorite_store: true,
      }),
    );
    return dispatch(
      createSociaStoreThunk({
        store_id: `${firstName}${fatherLastName}`.replace(/\s/g, '').toLowerCase(),
        welcome_message: '¡Bienvenidxs a mi tienda personalizada!',
        keepsMargins: true,
      }),
    );
  };

const storeReads = latestOfCustomer();

export const fetchCustomStoreData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isAwaited = storeReads.begin();
  dispatch(fetchingSociaStoreData());
  try {
    const store = await getUserStoreById(selectUserCustomerId(getState()));
    if (isAwaited()) dispatch(fetchingSociaStoreDataSuccess(store));
  } catch {
    if (!isAwaited()) return;
    dispatch(fetchingSociaStoreDataFailed());
    showToastError(
      'Ocurrió un error al traer los datos de la tienda.\nPor favor, vuelva a intentarlo.',
    );
  }
};

export const updateSociaStoreData =
  (changes: Partial<SociaStoreData>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const sociaStoreId = selectSociaStoreId(getState());
    dispatch(updatingSociaStoreData());
    try {
      if (!sociaStoreId) throw new Error('She has no store');
      await updateSociaStore(changes, sociaStoreId);
      if (!isSameSession()) return;
      await dispatch(fetchCustomStoreData());
      if (!isSameSession()) return;
      dispatch(updatingSociaStoreDataSuccess());
      showToastSuccess('¡Datos actualizados con éxito!');
    } catch (error) {
      logWarning({
        message: `Error updating socia store: ${error}`,
        sociaStoreId,
        customerId: selectUserCustomerId(getState()),
        step: SOCIA_STORE.UPDATE_SOCIA_STORE,
      });
      if (!isSameSession()) return;
      dispatch(updatingSociaStoreDataFailed());
      showToastError(
        'Ocurrió un error al actualizar los datos de la tienda.\nPor favor, vuelva a intentarlo.',
      );
    }
    await letScreensDraw();
    dispatch(updatingSociaStoreDataFinish());
  };

/** Changes made in one go are drawn as one, and nobody would see how the edit ended. */
const letScreensDraw = () => new Promise((resolve) => setTimeout(resolve));
