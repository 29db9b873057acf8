import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  notificationChannels: {
    default: { name: 'Otro' },
    paymentReminder: {
      name: 'Recordatorios de pago',
      description: 'Recibir notificaciones de los recordatorios de pagos mensuales',
    },
    renewalReminder: {
      name: 'Recordatorios de la oferta de renovación',
      description: 'Recibir notificaciones de los recordatorios de la oferta de renovación',
    },
  },
};
