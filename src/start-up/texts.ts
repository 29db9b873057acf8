import { resources as designSystem } from 'design-system/texts/resources';
import type { Money } from '@/shared/money/money';
import { en as accountEn } from '@/features/account/texts/en';
import { es as accountEs } from '@/features/account/texts/es';
import { en as contactEn } from '@/features/contact/texts/en';
import { es as contactEs } from '@/features/contact/texts/es';
import { en as documentsEn } from '@/features/documents/texts/en';
import { es as documentsEs } from '@/features/documents/texts/es';
import { en as maintenanceEn } from '@/features/maintenance/texts/en';
import { es as maintenanceEs } from '@/features/maintenance/texts/es';
import { en as messagesEn } from '@/features/messages/texts/en';
import { es as messagesEs } from '@/features/messages/texts/es';
import { en as depositAlternativeEn } from '@/features/onboarding/deposit-alternative/texts/en';
import { es as depositAlternativeEs } from '@/features/onboarding/deposit-alternative/texts/es';
import { en as onboardingEn } from '@/features/onboarding/texts/en';
import { es as onboardingEs } from '@/features/onboarding/texts/es';
import { en as paymentsEn } from '@/features/payments/texts/en';
import { es as paymentsEs } from '@/features/payments/texts/es';
import { en as rentersInsuranceEn } from '@/features/renters-insurance/entry/texts/en';
import { es as rentersInsuranceEs } from '@/features/renters-insurance/entry/texts/es';
import { en as resideskEn } from '@/features/residesk/texts/en';
import { es as resideskEs } from '@/features/residesk/texts/es';
import { en as commonEn } from '@/shared/localization/texts/en';
import { es as commonEs } from '@/shared/localization/texts/es';
import type { TranslationOf } from '@/shared/localization/translation-of';

/**
 * Every namespace of the app with its tables. A table loads when a screen first looks up one of its
 * texts, so keep the functions. From here the compiler knows which keys exist.
 */
export const texts = {
  account: { en: () => accountEn, es: () => accountEs },
  common: { en: () => commonEn, es: () => commonEs },
  contact: { en: () => contactEn, es: () => contactEs },
  designSystem: {
    en: () => designSystem.en.designSystem,
    es: () => designSystem.es.designSystem,
  },
  documents: { en: () => documentsEn, es: () => documentsEs },
  maintenance: { en: () => maintenanceEn, es: () => maintenanceEs },
  messages: { en: () => messagesEn, es: () => messagesEs },
  onboarding: { en: () => onboardingEn, es: () => onboardingEs },
  payments: { en: () => paymentsEn, es: () => paymentsEs },
  rentersInsurance: { en: () => rentersInsuranceEn, es: () => rentersInsuranceEs },
  residesk: { en: () => resideskEn, es: () => resideskEs },
  securityDepositAlternative: { en: () => depositAlternativeEn, es: () => depositAlternativeEs },
};

type Tables = { [Namespace in keyof typeof texts]: ReturnType<(typeof texts)[Namespace]['en']> };

// A text that Spanish lacks would stand there in English.
texts satisfies { [Namespace in keyof Tables]: { es: () => TranslationOf<Tables[Namespace]> } };

declare module 'i18next' {
  interface CustomTypeOptions {
    defaultNS: 'common';
    resources: Tables;
    interpolationFormatTypeMap: { currency: number | Money };
  }
}
