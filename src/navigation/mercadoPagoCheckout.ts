import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { PLATFORM } from '@/config/constants';
import { getBuildNumber } from '@/platform/deviceInfo';
import { openFlow } from '@/routes/places';
import { MPStatus } from '@/state/mercadopago/mercadopagoInitialState';
import { selectMercadoPagoOpenInfo } from '@/state/mercadopago/mercadopagoSelectors';
import type { RootState } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { logInfo } from '@/utils/logger';

/** Opens the provider's web checkout as soon as a payment asks for it. */
export const useMercadoPagoCheckout = (): void => {
  const { getState } = useStore<RootState>();
  const { flowStatus } = useSelector(selectMercadoPagoOpenInfo);

  useEffect(() => {
    if (flowStatus !== MPStatus.OPEN) return;
    const { preferenceId, initPoint, orderId } = selectMercadoPagoOpenInfo(getState());
    logInfo({
      message: 'MercadoPago Checkout started',
      customerId: selectUserCustomerId(getState()),
      os: PLATFORM,
      buildVersion: getBuildNumber(),
    });
    openFlow('MercadoPagoFlow', { preferenceId, initPoint, orderId });
  }, [flowStatus, getState]);
};
