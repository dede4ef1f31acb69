import { PoliciesModal, type Policy } from '@/components/PoliciesModal/PoliciesModal';

interface ApartadoPoliciesModalProps {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
}

const policies: Policy[] = [
  {
    title: 'Apartados',
    text: 'Cuando confirmemos tu pedido, acude al área de entregas de la tienda el día y a la hora de tu cita, paga el monto restante y recibe tus productos.',
  },
  {
    title: 'Reprogramar cita de entrega',
    text: 'Puedes cambiar tu cita una vez, sin costo adicional, antes de que pase la fecha de la anterior.',
  },
  {
    title: 'Cancelación',
    text: 'Si cancelas tu apartado, el anticipo que dejaste se cobra por gastos de operación. Si Corvessa lo cancela, te devolvemos la compra completa como saldo en tu cuenta Corvessa para futuras compras.',
  },
  {
    title: 'Sin recolección',
    text: 'Si no recoges tu apartado en la cita programada, tu anticipo se cobra por gastos de operación.',
  },
  {
    title: 'Modificaciones al pedido',
    text: 'Para modificar tu pedido o cancelar una parte, haz una devolución en una tienda física.',
  },
];

export const ApartadoPoliciesModal = (props: ApartadoPoliciesModalProps) => (
  <PoliciesModal
    {...props}
    accessibilityLabel="Políticas de apartados"
    policies={policies}
    contentTestID="apartadosPolicyID"
  />
);
