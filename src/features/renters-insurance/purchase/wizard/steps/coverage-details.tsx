/*
 * Lets the user choose contents coverage and add-ons while quotes come in. The exported route
 * wraps the screen in the product provider and the offer gate; the screen derives one loading flag
 * from the quotes, and that flag drives the placeholders, the navigation lock and the pause of
 * validation events. Choices live in the shared purchase form under policy.coverageList and
 * policy.paymentPlan, so the controls and the validity check meet there and not through props.
 */
import { Icon, Skeleton, SkeletonText, Text } from 'design-system';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { PhoneNumberLink } from '../../../coverage/controls/phone-number-link';
import { TrackedLink } from '../../../coverage/controls/tracked-link';
import { useBuyFlowValue } from '../../flow/buy-flow-form';
import { useSnapshotCurrentCoverageList } from '../../payment/price-snapshots';
import { LeaseShortfall } from '../../quotes/lease-shortfall';
import { ProductInfoProvider } from '../../product/product-info';
import { WhileOnOffer } from '../../product/while-on-offer';
import { ContentsCoverageInput } from '../../quotes/contents-coverage-input';
import { CoverageAddOns } from '../../quotes/coverage-add-ons';
import { QuoteProblemBanner } from '../../quotes/quote-problem-banner';
import { SteadyHeight } from '../../quotes/steady-height';
import { useQuotes } from '../../quotes/use-quotes';
import { useSetBuyFlowNavigationDisabled } from '../../flow/navigation-lock';
import { useCreateBuyFlowValidationErrorEvent } from '../../flow/use-create-buy-flow-validation-error-event';
import { useFieldsAreInvalid } from '../../flow/use-fields-are-invalid';
import { WizardStep } from '../wizard-step';

export const CoverageDetailsRoute = () => (
  <ProductInfoProvider>
    <WhileOnOffer isMended>
      <CoverageDetailsScreen />
    </WhileOnOffer>
  </ProductInfoProvider>
);

function CoverageDetailsScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.coverageDetails' });
  // No quotes at all is what counts as loading here; there is no separate flag. As long as the
  // list stays empty, the placeholders stay and "Next" stays disabled.
  const isLoading = useQuotes().length === 0;
  useStayUntilRight(isLoading);
  useSnapshotCurrentCoverageList('coverage-details');
  return (
    <WizardStep
      stepName="coverage-details"
      title={t('title')}
      footnote={<AdditionalCoverageNote />}
    >
      <LeaseShortfall />
      <QuoteProblemBanner stepName="coverage-details" />
      <SteadyHeight isWaiting={isLoading}>
        {isLoading ? <CoverageOptionsSkeleton /> : <ContentsCoverageInput />}
      </SteadyHeight>
      <SteadyHeight isWaiting={isLoading}>
        <CoverageAddOns isLoading={isLoading} />
      </SteadyHeight>
      <SkeletonText isLoading={isLoading}>
        <TrackedLink
          href="/renters-insurance/buy/standard/policy-summary"
          trackingId="ri-policy-details-button"
          style={styles.link}
        >
          <Text type="label-large" color="primaryText">
            {t('policyDetailsLink')} <Icon name="arrow-right" size={16} color="primaryText" />
          </Text>
        </TrackedLink>
      </SkeletonText>
    </WizardStep>
  );
}

/** Disables "Next" without quotes, and when the choice can't be bought. */
function useStayUntilRight(isLoading: boolean) {
  const [coverages, plan] = useBuyFlowValue(['policy.coverageList', 'policy.paymentPlan']);
  // The two fields are checked in separate calls so that the event below can tell which one is at
  // fault; one call with both paths would give a single answer.
  const isListInvalid = useFieldsAreInvalid(['policy.coverageList']);
  const isPlanInvalid = useFieldsAreInvalid(['policy.paymentPlan']);
  const invalid = isListInvalid || isPlanInvalid;
  useSetBuyFlowNavigationDisabled(invalid || isLoading);
  // Spreading false adds nothing, so data holds just the fields that are invalid. With a bad list
  // and a good plan it is { coverage_list: coverages }; with both valid it is {}. The pause covers
  // the time before quotes exist.
  useCreateBuyFlowValidationErrorEvent({
    data: {
      ...(isListInvalid && { coverage_list: coverages }),
      ...(isPlanInvalid && { payment_plan: plan }),
    },
    invalid,
    pause: isLoading,
  });
}

/**
 * Stands in for the coverage input until quotes arrive: four tiles of height 84 with the theme's
 * medium gap between them. The list is fixed, so its numbers can serve as keys.
 */
const CoverageOptionsSkeleton = () => (
  <View style={styles.tiles}>
    {[0, 1, 2, 3].map((place) => (
      <Skeleton key={place} style={styles.tile} />
    ))}
  </View>
);

/**
 * Trans fills the translated sentence by position: the first entry of components replaces the tag
 * numbered 0 in additionalCoverageNote. A translation must keep that tag, or the phone link drops
 * out of the sentence. The key is there because React wants one on elements in an array.
 */
function AdditionalCoverageNote() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.coverageDetails' });
  return (
    <Text type="body-small" color="onSurfaceVariant">
      <Trans
        t={t}
        i18nKey="additionalCoverageNote"
        components={[
          <PhoneNumberLink
            key="phone"
            textType="body-small"
            trackingId="ri-coverage-details-phone-number-button"
            style={styles.phone}
          />,
        ]}
      />
    </Text>
  );
}

const styles = StyleSheet.create((theme) => ({
  tiles: { gap: theme.spacing.md },
  tile: { height: 84 },
  link: { alignSelf: 'flex-start', paddingVertical: theme.spacing.sm },
  phone: { textDecorationLine: 'none' },
}));
