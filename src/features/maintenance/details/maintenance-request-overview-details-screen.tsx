import { useTranslation } from 'react-i18next';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { useMaintenanceRequest } from '../use-maintenance-request';
import { useRequestId } from '../use-request-id';
import { MaintenanceRequestOverviewDetails } from './maintenance-request-overview-details';

/** All that the resident has said of the problem. */
export function MaintenanceRequestOverviewDetailsScreen() {
  const { t } = useTranslation('maintenance');
  const { t: tCommon } = useTranslation('common');
  const { request, isLoading } = useMaintenanceRequest({
    maintenanceRequestId: useRequestId(),
    orThrow: false,
  });
  return (
    <Page
      isModal
      testID="maintenance-overview-details-screen"
      header={{
        title: t('maintenanceRequestDetails.modalTitle'),
        dismissType: 'icon',
        dismissText: tCommon('close'),
      }}
    >
      {isLoading && <LoadingPart />}
      {request && (
        <MaintenanceRequestOverviewDetails
          details={request}
          triageDetails={request.triageDetails}
        />
      )}
    </Page>
  );
}
