import type { Policy } from './PoliciesModal';

/** Where she moves an appointment, also of an order that she has paid in full. */
export const WHERE_TO_ASK =
  'Pídelo en nuestro centro de ayuda, en “Preguntas frecuentes” de tu perfil.';

/** The rules of a layaway, before she orders one and after. */
export const layawayPolicies: Policy[] = [
  {
    title: 'Apartados',
    text: 'En cuanto apartemos tu mercancía, tienes 3 días para programar tu cita. Acude al módulo de Entrega en Tienda en la fecha y hora de tu cita para pagar el resto y recibir tu pedido.',
  },
  {
    title: 'Reprogramar cita de entrega',
    text: `Puedes cambiar la fecha de tu cita de entrega una sola vez, sin costo adicional, siempre que no haya pasado la fecha de la cita anterior. ${WHERE_TO_ASK}`,
  },
  {
    title: 'Cancelación',
    text: 'Si cancelas tu apartado, conservaremos el anticipo para cubrir los gastos de operación.\n\nSi Corvessa cancela tu apartado, te devolveremos todo lo que pagaste como saldo en tu cuenta Corvessa para que lo uses en otra compra.',
  },
  {
    title: 'Sin recolección',
    text: 'Si no recoges tu pedido en la cita programada, conservaremos el anticipo para cubrir los gastos de operación.',
  },
  {
    title: 'Modificaciones al pedido',
    text: 'Para cambiar productos o cancelar una parte de tu pedido es necesario hacer una devolución en una tienda física.',
  },
];
