import {
  Card,
  Heading,
  ListItemGroup,
  ListItemV2,
  SheetManager,
  Text,
  UntrackedListItemV2,
} from 'design-system';
import { Redirect, useLocalSearchParams } from 'expo-router';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import { useWhen } from '@/shared/hooks/use-when';
import { BulletList } from '@/shared/page/bullet-list';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { useFeatures } from '@/shared/residency/use-features';
import { describeCancellation, describeIssue } from '../../coverage/describe-progress';
import { HelpActionSheetMakeAClaimName, HelpActionSheetName } from '../../coverage/help/sheets';
import { hasIssue, isInReview, PolicyScanStatus, PolicySource } from '../../coverage/policy';
import { useCoveragePolicy, type CoveragePolicyRecord } from '../../coverage/use-coverage-policy';
import { useOccupancyAnswer, type OccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { writeDay } from '../../coverage/write-day';
import { readScanResult, type ScanResult } from '../../proof/result/scan-result';

/** Where proof isn't taken in the app, the insurance home has all that there is to see. */
export function CoveragePolicyDetails() {
  const flags = useFeatures(['renters_insurance_tpi']).data;
  if (flags?.renters_insurance_tpi === false) return <Redirect href="/renters-insurance/home" />;
  return <PolicyDetailsScreen />;
}

/** What a policy on file covers, and who helps with it. */
export function PolicyDetailsScreen() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi.coveragePolicy' });
  const { coveragePolicyId } = useLocalSearchParams<{ coveragePolicyId: string }>();
  const flags = useFeatures(['renters_insurance_tpi_upload_result']).data;
  const policy = useCoveragePolicy({ coveragePolicyId });
  const { coverage, refresh } = useOccupancyAnswer();
  // Once the document has been read, the resident may be covered.
  useWhen(policy !== null && !isInReview(policy.policyScanStatus), refresh);

  const isKnown = flags && policy && coverage;
  // When the lease requires no insurance, documents aren't checked, so there is nothing to show of one.
  const isForProof = !coverage?.insuranceRequired && policy?.source === PolicySource.SMART_SCAN;
  if (isKnown && isForProof) return <Redirect href="/renters-insurance" />;
  // Until somebody has read the document, its insurer isn't known.
  const title = isKnown ? policy.provider || t('headerTitle') : '';
  return (
    <Page header={{ title, headerTitle: t('headerTitle') }} testID="ri-coverage-policies-screen">
      {isKnown ? (
        <View style={styles.policy}>
          <Policy
            policy={policy}
            coverage={coverage}
            isCompared={flags.renters_insurance_tpi_upload_result}
          />
        </View>
      ) : (
        <LoadingPart />
      )}
    </Page>
  );
}

type PolicyProps = {
  policy: CoveragePolicyRecord;
  coverage: OccupancyCoverage;
  /** Documents are compared with the lease. */
  isCompared: boolean;
};

function Policy({ policy, coverage, isCompared }: PolicyProps) {
  const { t } = useTranslation('rentersInsurance');
  const { number, provider, source, liabilityCoverageAmount: amount } = policy;
  // Its document has been sent, but nobody has read it yet.
  if (isInReview(policy.policyScanStatus) && !number) {
    const texts = 'tpi.scanProcessing.tooLong';
    return <Notice title={t(`${texts}.title`)} subtitle={t(`${texts}.subtitle`)} />;
  }
  const isProof = source === PolicySource.SMART_SCAN && isCompared && coverage.insuranceRequired;
  const fault = isProof ? readFault(policy, coverage, t) : undefined;
  if (fault?.view === 'not read') return <Notice {...fault} />;
  const notice = isProof ? fault : writeEnd(policy, coverage, t);

  const texts = 'tpi.coveragePolicy';
  const period = { startDate: writeDay(policy.startDate), endDate: writeDay(policy.endDate) };
  const rows = {
    policyNumber: number ?? '',
    coveragePeriodLabel: t(`${texts}.coveragePeriod`, period),
    liabilityCoverage: amount ? formatCurrencyWithMinimalPrecision(amount) : '',
    onThisPolicy: policy.tenantNames.join(', '),
  };
  const hasSupport =
    source === PolicySource.WARDELLA || provider?.toLowerCase().includes('wardella');
  return (
    <>
      {notice && <Notice {...notice} />}
      <Card padding="none">
        <ListItemGroup>
          {Object.entries(rows).map(([title, body]) => (
            <UntrackedListItemV2
              key={title}
              title={t(`${texts}.${title as keyof typeof rows}`)}
              body={body}
            />
          ))}
        </ListItemGroup>
      </Card>
      {hasSupport && <Support />}
    </>
  );
}

/** What is wrong with an uploaded document, if anything: without it, a bad policy would look like a good one. */
function readFault(
  policy: CoveragePolicyRecord,
  coverage: OccupancyCoverage,
  t: TFunction<'rentersInsurance'>,
) {
  const result = readScanResult({ policy, coverage, isCompared: true, isTakingTooLong: true }, t);
  return result?.view === 'not read' || result?.offersOtherFile ? result : undefined;
}

/** The same of a policy that came another way. */
function writeEnd(
  { policyScanStatus: status, nonComplianceReasons }: CoveragePolicyRecord,
  coverage: OccupancyCoverage,
  t: TFunction<'rentersInsurance'>,
) {
  const issue = hasIssue(status) && describeIssue(status, nonComplianceReasons);
  if (!issue) return undefined;
  const isCanceled = status === PolicyScanStatus.Cancelled;
  return { title: t(issue), subtitle: isCanceled ? t(describeCancellation(coverage)) : undefined };
}

type NoticeProps = Pick<ScanResult, 'title' | 'issues'> & { subtitle?: string };

const Notice = ({ title, subtitle, issues }: NoticeProps) => (
  <Card>
    <Text type="title-medium">{title}</Text>
    {subtitle && <Text color="onSurfaceVariant">{subtitle}</Text>}
    {issues && <BulletList items={issues} color="onSurfaceVariant" />}
  </Card>
);

function Support() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi.coveragePolicy' });
  return (
    <View style={styles.support}>
      <Heading type="title-small">{t('support')}</Heading>
      <Card padding="none">
        <ListItemGroup>
          <ListItemV2
            role="button"
            title={t('contact')}
            trailingElement="chevron-right"
            trackingId="ri-coverage-policy-wd-contact-action-sheet-button"
            onPress={() => void SheetManager.show(HelpActionSheetName)}
          />
          <ListItemV2
            role="button"
            title={t('submitClaim')}
            trailingElement="chevron-right"
            trackingId="ri-coverage-policy-wd-make-claim-action-sheet-button"
            onPress={() => void SheetManager.show(HelpActionSheetMakeAClaimName)}
          />
        </ListItemGroup>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  policy: { gap: theme.spacing.lg, marginTop: theme.spacing.md },
  support: { gap: theme.spacing.xs },
}));
