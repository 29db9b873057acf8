/*
 * Shows the chosen package as rows of text: period, coverages, people, deductibles and
 * endorsements, with notes below. The route supplies the frame and product data, `WhileOnOffer`
 * stands between them and the package, and `Summary` joins the package with what the purchase form
 * holds. Nothing is written back, so the rows follow the form and the package whenever these
 * change.
 */
import { Text, UntrackedListItemV2 } from 'design-system';
import { addYears } from 'date-fns/addYears';
import { useNavigationState } from 'expo-router/react-navigation';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import type { Money } from '@/shared/money/money';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useBuyFlowValue } from '../flow/buy-flow-form';
import { useIsSingleStep } from '../../coverage/use-is-single-step';
import type { CoveragePackage } from '../offer-schemas';
import { selectRoommatesIncludedInPolicy } from '../product/coverage-selectors';
import { ProductInfoProvider, useCurrentCoveragePackage } from '../product/product-info';
import { WhileOnOffer } from '../product/while-on-offer';
import { useCurrentCoverageList } from '../flow/use-current-coverage-list';
import { BuyFlowModalName } from '../purchase-names';
import { addOnTexts, isAddOn } from '../product/add-on-rules';
import { summarizePolicy } from '../quotes/package-facts';
import { routeOf } from '../flow/steps';
import { EditScreen } from './edit-screen';

/** What is chosen, in full. */
export function PolicySummaryRoute() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.policySummary' });
  // Serves twice: as the chooser that `WhileOnOffer` is given, and as the target of the back arrow
  // when no screen lies below.
  const opener = useIsSingleStep()
    ? '/renters-insurance/buy/single-step/purchase/edit-coverage-plan'
    : routeOf('coverage-details');
  // After a reload, no screen lies below to go back to.
  const isAlone = useNavigationState((state) => state.routes.length <= 1);
  // `EditScreen` lets this path stand alone instead of redirecting, which is why the back arrow
  // needs a route of its own here.
  return (
    <EditScreen
      title={t('title')}
      stepName={BuyFlowModalName.PolicySummary}
      hasHorizontalRule
      forceDismissRoute={isAlone ? opener : undefined}
    >
      <ProductInfoProvider>
        <WhileOnOffer hasAnyStart chooser={opener} fallback={<LoadingSpinner />}>
          <ChosenPackage />
        </WhileOnOffer>
      </ProductInfoProvider>
    </EditScreen>
  );
}

/**
 * Keeps `Summary` free of the case without a package: until there is one, nothing is drawn.
 */
function ChosenPackage() {
  const chosen = useCurrentCoveragePackage();
  return chosen && <Summary chosen={chosen} />;
}

/** "4,500": the dollar sign stands in the texts. */
const write = (amount: Money) => amount.value.toLocaleString('en-US');

function Summary({ chosen }: { chosen: CoveragePackage }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.policySummary' });
  const [coverages] = useCurrentCoverageList();
  // Takes the package and the current coverage list together, so the amounts below depend on both
  // and not on the package alone.
  const { liability, contents, lossOfUse, deductibles, endorsements } = summarizePolicy(
    chosen,
    coverages,
  );
  // The default replaces an undefined state, so that `toUpperCase` below has a string to work on
  // even before an address is there.
  const [roommates, state = ''] = useBuyFlowValue([
    'policyholder.roommates',
    'property.address.state',
  ]);
  // Roommates may be undefined too, and an empty list then leaves the policyholder as the one
  // person covered.
  const others = selectRoommatesIncludedInPolicy(roommates ?? []);
  // The state picks the text: "ny" looks up `policyFeeDetail.NY`. A state without such a text
  // gives the empty default, and the note is left out below.
  const fee = t(`policyFeeDetail.${state.toUpperCase()}`, { defaultValue: '' });
  // The 1 in the people row is the policyholder, so two included roommates give "3".
  // `useEffectivePeriod` is a hook called inside the JSX: its row must not become conditional, and
  // no early return may come before it.
  return (
    <>
      <Row title={t('effectivePeriodTitle')} body={useEffectivePeriod()} />
      <Row
        title={t('liabilityCoverageTitle')}
        body={t('liabilityCoverageSubtitle', { amount: write(liability) })}
      />
      <Row title={t('ppclTitle')} body={t('ppclSubtitle', { amount: write(contents) })} />
      <Row title={t('peopleCoveredTitle')} body={String(1 + others.length)} />
      <Row
        title={t('lossOfUseTitle')}
        body={t('lossOfUseSubtitle', { amount: write(lossOfUse) })}
      />
      <Row
        title={t('deductibleTitle')}
        body={deductibles
          .map(({ text, amount }) => t(text, { deductible: write(amount) }))
          .join('\n')}
        testID="ri-policy-deductibles-list"
      />
      {endorsements.length > 0 && (
        <Row
          title={t('includedEndorsementsTitle')}
          body={endorsements.map((name) => (isAddOn(name) ? t(addOnTexts[name]) : '')).join('\n')}
          testID="ri-policy-endorsements-list"
        />
      )}
      <View style={styles.notes}>
        <Text type="body-medium">{t('liabilityCoverageFooter', { amount: write(liability) })}</Text>
        {fee !== '' && <Text type="body-medium">{fee}</Text>}
      </View>
    </>
  );
}

/**
 * Layout and style follow the spread, so a caller can't change them and the rows stay aligned.
 */
const Row = (props: ComponentProps<typeof UntrackedListItemV2>) => (
  <UntrackedListItemV2 {...props} layoutVariant="inline" style={styles.row} />
);

/** A year from the chosen day on. */
function useEffectivePeriod() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.policySummary' });
  const start = readDate(useBuyFlowValue('policy.effectiveDate'));
  // Without a readable day the row keeps its title and has an empty body.
  if (!start) return '';
  // March 1, 2027 gives "03/01/2027" and "03/01/2028": the end is the same day a year later, not
  // the day before. From February 29, `addYears` ends on February 28.
  const [effectiveDateStart, effectiveDateEnd] = [start, addYears(start, 1)].map((day) =>
    numericDateFormatter(day, 'MM/dd/yyyy'),
  );
  return t('effectivePeriodSubtitle', { effectiveDateStart, effectiveDateEnd });
}

const styles = StyleSheet.create((theme) => ({
  row: { paddingHorizontal: 0 },
  notes: { gap: theme.spacing.md, paddingVertical: theme.spacing.md },
}));
