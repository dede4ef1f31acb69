/** What the main button of a page does. */
export enum StepActionType {
  NEXT = 0,
  GO_TO_ACCOUNT = 1,
}

interface FirstOpeningStep {
  title: string;
  content: string;
  actionLabel: string;
  actionType: StepActionType;
}

const next = { actionLabel: 'Siguiente', actionType: StepActionType.NEXT };
const signIn = { actionLabel: 'Ingresar a mi cuenta', actionType: StepActionType.GO_TO_ACCOUNT };

export const AsSociaData: FirstOpeningStep[] = [
  {
    title: 'Agiliza tus compras',
    content:
      'Aquí podrás armar tu pedido y elegir si quieres recibirlo a domicilio, apartarlo o pagarlo y recogerlo en tienda',
    ...next,
  },
  {
    title: 'Herramientas para soci@',
    content:
      'Ingresa a tu cuenta para acceder a herramientas que te ayudarán a incrementar tus ventas y administrar tus pedidos',
    ...signIn,
  },
];

export const AsFinalClientData: FirstOpeningStep[] = [
  {
    title: 'Agiliza tus compras',
    content:
      'Aquí podrás armar tu pedido y recibirlo a domicilio o enviarlo a tu soci@ para que se encargue de surtirlo y coordinar la entrega',
    ...next,
  },
  {
    title: 'Herramientas para cliente',
    content:
      'Ingresa a tu cuenta para monitorear tus pedidos y acceder a herramientas para agilizar tus visitas a tiendas Corvessa',
    ...signIn,
  },
];
