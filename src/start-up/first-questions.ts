import { maintenanceRequestsQuery } from '@/features/maintenance/use-maintenance-requests';
import { openChargeBalanceCardQuery } from '@/features/payments/charges/open-charge-balance';
import { provideFirstQuestions } from '@/shared/api/first-questions';
import { companySettingQuery } from '@/shared/residency/use-company-features-enabled';
import { FeaturesQuery } from '@/shared/residency/use-features';
import { portfolioNameQuery } from '@/shared/residency/use-portfolio-name';
import { residencyQuery } from '@/shared/residency/use-residency';

/** What the home page of residents who live in their home shows. */
export const registerFirstQuestions = () =>
  provideFirstQuestions(() => [
    portfolioNameQuery,
    companySettingQuery,
    FeaturesQuery,
    openChargeBalanceCardQuery,
    maintenanceRequestsQuery,
    residencyQuery,
  ]);
