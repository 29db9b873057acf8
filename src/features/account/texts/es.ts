import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  missingKeycloakAccountPage:
    'No se pudo obtener la configuración de correo electrónico y seguridad. Inténtalo de nuevo más tarde.',
  wallet: 'Billetera',
};
