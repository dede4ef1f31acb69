type Amount = number | string;

/** One credit as the credit service lists it. Each list fills only some of the fields. */
export interface FinavelCredit {
  id_credito: number;
  pago?: Amount;
  fecha?: { pago?: string; inicio?: string; liquida?: string; finalizacion?: string };
  saldo?: { inicial?: Amount; final?: Amount; liquida?: Amount };
  periodos?: { atraso?: Amount };
  proximo?: { pago?: Amount };
  pagado?: {
    moratorio?: Amount;
    extemporaneo?: Amount;
    credito?: Amount;
    bonificado?: Amount;
  };
}

export const formatPaymentMadeInformation = (credits: FinavelCredit[]) =>
  credits.map(({ id_credito, pago, fecha, saldo }) => ({
    creditId: id_credito,
    paymentImport: pago,
    paymentDate: fecha?.pago,
    originalBalance: saldo?.inicial,
    newBalance: saldo?.final,
  }));

export const formatCreditActiveInformation = (credits: FinavelCredit[]) =>
  credits.map(({ id_credito, fecha, periodos, proximo, saldo }) => ({
    creditId: id_credito,
    purchaseDate: fecha?.inicio,
    delay: periodos?.atraso,
    minimalPay: proximo?.pago,
    currentBalance: saldo?.final,
    settleAmount: saldo?.liquida,
    settleToDate: fecha?.liquida,
  }));

export const formatCreditSeattleInformation = (credits: FinavelCredit[]) =>
  credits.map(({ id_credito, fecha, saldo, pagado }) => ({
    creditId: id_credito,
    purchaseDate: fecha?.inicio,
    originalBalance: saldo?.inicial,
    settleDate: fecha?.finalizacion,
    moratorium: pagado?.moratorio,
    extemporaneous: pagado?.extemporaneo,
    paid: pagado?.credito,
    rewarded: pagado?.bonificado,
  }));
