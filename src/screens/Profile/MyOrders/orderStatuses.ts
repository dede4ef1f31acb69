import type { ComponentType } from 'react';
import { CalendarCircle } from '@/assets/icons/CalendarCircle';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { CirclePeso } from '@/assets/icons/CirclePeso';
import { Info } from '@/assets/icons/Info';
import { Truck } from '@/assets/icons/Truck';
import { XCircle } from '@/assets/icons/XCircle';
import { Colors } from '@/theme/colors';

interface ShownStatus {
  label: string;
  Icon: ComponentType<{ width: number; height: number; color?: string }>;
  color: string;
  /** Something is left for her to do. */
  isUrgent?: boolean;
}

const { GRAY_800, BRAND_GREEN_700, BRAND_RED_600 } = Colors;
const created: ShownStatus = { label: 'Creado', Icon: Info, color: GRAY_800 };
const handedOver: ShownStatus = {
  label: 'Entregado',
  Icon: CheckCircle,
  color: BRAND_GREEN_700,
};
const cancelled: ShownStatus = { label: 'Cancelado', Icon: XCircle, color: BRAND_RED_600 };

const statuses: Record<string, ShownStatus | undefined> = {
  COLLECTED: handedOver,
  DELIVERED: handedOver,
  SCHEDULED: { label: 'Cita programada', Icon: CalendarCircle, color: GRAY_800 },
  READY: { label: 'Programar cita', Icon: Info, color: GRAY_800, isUrgent: true },
  SHIPPED: { label: 'En camino', Icon: Truck, color: GRAY_800 },
  CONFIRMED: { label: 'Pago confirmado', Icon: CirclePeso, color: GRAY_800 },
  CREATED: created,
  // The backend spells it either way.
  CANCELLED: cancelled,
  CANCELED: cancelled,
  EXPIRED: { ...cancelled, label: 'Vencido' },
  FAILED: { ...cancelled, label: 'Pago no realizado' },
};

/** Where an order stands, as its row says it. */
export const showStatus = (status: string): ShownStatus => statuses[status] ?? created;
