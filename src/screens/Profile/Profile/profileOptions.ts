import { ABOUT_US_URL, BILLING_URL, CLIENT_SERVICE_URL, PROVIDERS_URL } from '@/config/links';
import { Routes } from '@/routes/routes';

export type InfoSheet = 'privacy' | 'policies' | 'returnPolicies';

export const purchasesOptions = [
  { label: 'Mis devoluciones', value: Routes.MyReturns, isAvailable: true },
  { label: 'Multipedido', value: Routes.MultiOrder, isAvailable: true },
  { label: 'Crédito para clientes', value: '', isAvailable: false },
] as const;

export const informationOptions = [
  { label: 'Datos personales', value: Routes.PersonalData, isAvailable: true },
] as const;

interface OtherInformationOption {
  label: string;
  value: string;
  /** A page outside the app, or a sheet over the menu. */
  opens: { url: string } | { sheet: InfoSheet };
}

export const otherInformationOptions: OtherInformationOption[] = [
  {
    label: 'Preguntas frecuentes',
    value: 'clientService',
    opens: { url: CLIENT_SERVICE_URL },
  },
  { label: 'Quiénes somos', value: 'aboutUs', opens: { url: ABOUT_US_URL } },
  { label: 'Aviso de privacidad', value: 'privacy', opens: { sheet: 'privacy' } },
  { label: 'Condiciones de uso', value: 'usePolicies', opens: { sheet: 'policies' } },
  {
    label: 'Políticas de devoluciones',
    value: 'useReturnPolicies',
    opens: { sheet: 'returnPolicies' },
  },
  { label: 'Proveedores', value: 'useProviders', opens: { url: PROVIDERS_URL } },
  { label: 'Facturación', value: 'billing', opens: { url: BILLING_URL } },
];
