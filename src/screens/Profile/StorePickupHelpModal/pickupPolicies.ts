import { WHERE_TO_ASK } from '@/components/PoliciesModal/layawayPolicies';
import type { Policy } from '@/components/PoliciesModal/PoliciesModal';

const credit = 'se reembolsará la diferencia con saldo en la cuenta Corvessa para futuras compras';
const cash = `Pago en efectivo: ${credit}`;

export const pickupPolicies: Policy[] = [
  {
    title: 'Entrega en Tienda',
    text: 'Una vez confirmado el pago de tu pedido deberás recogerlo en la tienda en la fecha y horario que seleccionaste en tu cita',
  },
  {
    title: 'Reprogramar entrega',
    text: `Podrás reprogramar tu cita de entrega una vez sin ningún cobro adicional. ${WHERE_TO_ASK}`,
  },
  {
    title: 'Cancelación',
    text: 'En caso de cancelar el pedido que llegue a tu domicilio, el monto de tu pedido se vera reflejado como saldo a favor en tu cuenta de socio Corvessa:',
    refunds: [cash, `Pago con tarjeta de crédito y debito: ${credit}`],
  },
  {
    title: 'Sin recolección',
    text: 'En caso de no recoger el pedido en la cita agendada, se te cobrará un 5% del total de la mercancía por gastos de operación y el resto se vera reflejado como saldo a favor en tu cuenta de socio Corvessa:',
    refunds: [cash, `Pago con tarjeta de crédito y debito: ${credit}`],
  },
  {
    title: 'Modificaciones al pedido',
    text: 'Para modificar o realizar una cancelación parcial de tu pedido, deberás realizar una devolución en tienda física',
  },
  {
    title: 'Falta de inventario',
    text: 'En caso de que no podamos entregar tu pedido por falta de inventario, se te reembolsará el total de compra según el método de pago.',
    refunds: [cash, `Pago con tarjeta de crédito y débito: ${credit}`],
  },
];
