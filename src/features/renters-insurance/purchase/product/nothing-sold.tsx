import { ButtonFooter } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { ContentScrollView } from '../../coverage/controls/edge-to-edge-page';
import { useIsSingleStep } from '../../coverage/use-is-single-step';
import { BuyFlowAlertBanner } from '../controls/buy-flow-alert-banner';
import { routeOf, singleStepRoute } from '../flow/steps';

/** Replaces a step when nothing is sold for the address, and leads to where that can be corrected. */
export function NothingSold({ reason }: { reason: string }) {
  const { t } = useTranslation('rentersInsurance');
  const router = useRouter();
  const address = useIsSingleStep()
    ? singleStepRoute('purchase/edit-insured-details')
    : routeOf('property-information');
  return (
    <>
      <ContentScrollView>
        <BuyFlowAlertBanner text={reason} />
      </ContentScrollView>
      <ButtonFooter type="stacked" showDivider>
        <ButtonFooter.Button
          text={t('components.addressSuggestionDialog.updateAddress')}
          trackingId="ri-nothing-sold-update-address-button"
          onPress={() => router.dismissTo(address)}
        />
      </ButtonFooter>
    </>
  );
}
