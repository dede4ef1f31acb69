import { remoteConfigs } from '@/config/remoteConfig';
import { findCustomAttribute } from '@/domain/attributes';
import { getOTPVerificationConfig } from '@/services/creditService';
import { getPaymentMethods } from '@/services/paymentsService';
import { statusOf } from '@/services/request';
import {
  getUserPayment,
  getUserPaymentFailure,
  getUserPaymentSuccess,
  setOrderTokenConfig,
  setPaymentGateway,
  setPayOnStore,
} from '@/state/checkoutPayment/checkoutPaymentSlice';
import { load, loadBehind } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerData } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { logWarning } from '@/utils/logger';
import { CHECKOUT } from '@/utils/logSteps';
import { UNEXPLAINED_FAILURE } from '@/utils/toast';
import { updateMagentoShippingByPaymentPaymentMethod } from './shippingInformationOperations';

const requests = latestOfCustomer();

/**
 * Loads the balances and the credit with which the customer could pay this bag, and when credit has
 * to be confirmed with a code.
 */
export const getPaymentInfo = ({ isBehind = false } = {}) =>
  (isBehind ? loadBehind : load)(requests, {
    begin: getUserPayment,
    read: async (state) => {
      const items = state.cart.cart.items?.map(({ productId, qty, price }) => ({
        product_id: productId ?? '',
        qty: qty ?? 0,
        price: price ?? 0,
      }));
      const customerId = findCustomAttribute('customer_id', selectUserCustomerData(state)) ?? '';
      // Credit that was offered before came with its settings, or with none.
      const { orderTokenConfig, credit: offered } = state.checkoutPayment;
      const [{ balance, credit }, tokenConfig] = await Promise.all([
        getPaymentMethods(customerId, items),
        getOTPVerificationConfig().catch(() => orderTokenConfig ?? (offered ? null : undefined)),
      ]);
      // Nobody knows whether her credit needs a code. Her balance needs none.
      const isCreditUnknown = Boolean(credit?.limit) && tokenConfig === undefined;
      return {
        balance,
        credit: isCreditUnknown ? undefined : credit,
        isCreditUnknown,
        tokenConfig,
      };
    },
    done:
      ({ balance, credit, isCreditUnknown, tokenConfig = null }) =>
      (dispatch) => {
        dispatch(setOrderTokenConfig(tokenConfig));
        dispatch(
          getUserPaymentSuccess({
            balance: balance?.total_balance ?? 0,
            partialBalances: balance?.partial_balances ?? [],
            credit: credit?.limit ?? 0,
            creditCanBuy: credit ? credit.can_buy : false,
            semesterActivation: credit ? credit.activation : 0,
            isCreditUnknown,
          }),
        );
      },
    fail: (error: unknown) => (dispatch) => {
      const reason = error instanceof Error ? error.message : error;
      logWarning({
        messsage: `Error getting payment methods: ${reason}`,
        status: statusOf(error),
        step: CHECKOUT.GET_PAYMENT_METHODS,
      });
      dispatch(getUserPaymentFailure());
    },
    failure: UNEXPLAINED_FAILURE,
  });

/** Chooses the gateway that is offered for this amount. */
export const initializePaymentGateway =
  (amount: number): AppThunk =>
  (dispatch) => {
    const config = remoteConfigs.paymentGatewayConfig();
    const isInRange = config.ranges?.some(({ min, max }) => min <= amount && amount <= max);
    const usesRange = config.apply_ranges_strategy && amount > 0 && isInRange;
    dispatch(
      setPaymentGateway(
        usesRange ? config.range_strategy_payment_gateway : config.default_payment_gateway,
      ),
    );
  };

/** Whether the store takes the payment decides on the carrier, and so on the totals. */
export const setPayOnStoreMethod =
  (paysOnStore: boolean, carrierCode?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setPayOnStore(paysOnStore));
    await dispatch(updateMagentoShippingByPaymentPaymentMethod(carrierCode));
  };
