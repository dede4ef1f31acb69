import type { RootState } from '@/state/store';

export const selectMercadoPagoOpenInfo = ({ mercadopago }: RootState) => mercadopago;
