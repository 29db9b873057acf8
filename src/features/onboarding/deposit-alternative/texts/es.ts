import type { TranslationOf } from '@/shared/localization/translation-of';
import type { en } from './en';

export const es: TranslationOf<typeof en> = {
  components: {
    loadingDialog: {
      obligoPiggy: 'Logotipo de Obligo',
      loadingObligoMessage: 'Vas de camino a Obligo',
    },
    loadingSpinner: { label: 'Cargando Obligo...' },
  },
};
