import type { ListItemProps } from 'design-system';
import type { TFunction } from 'i18next';
import { formatCurrencyWithMinimalPrecision } from '@/shared/money/format-currency';
import { describeCancellation } from '../../coverage/describe-progress';
import { keyOf, readReasons } from '../../coverage/non-compliance';
import { isInReview, PolicyScanStatus, type NonComplianceReason } from '../../coverage/policy';
import type { CoveragePolicyRecord } from '../../coverage/use-coverage-policy';
import type { OccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { writeDay } from '../../coverage/write-day';
import { TPIUploadScreen } from '../proof-names';

type Findings = {
  policy: CoveragePolicyRecord;
  coverage: OccupancyCoverage;
  /** Documents are compared with the lease. Elsewhere they only go to the management. */
  isCompared: boolean;
  /** The scan still runs, and all that there is to read meanwhile has been shown. */
  isTakingTooLong: boolean;
};

/** What a resident is shown and offered after an upload, and what the business hears of it. */
export type ScanResult = {
  view: 'scanning' | 'taking too long' | 'not read' | 'compared' | 'thanks';
  title: string;
  subtitle: string;
  /** One by one what is wrong, where the title can't say it. */
  issues?: string[];
  /** What the document says. */
  rows?: Row[];
  /** The policy is good, but somebody else on the lease has none. */
  isHouseholdAtRisk?: boolean;
  offersOtherFile?: boolean;
  /** "start" offers another policy, also to buy, to whoever has none that counts. */
  footer: { text: string; leadsTo: 'tasks' | 'start' | 'another upload' };
  /** What can be rated. */
  feedbackRef?: TPIUploadScreen;
  visitScreen: string;
};

type Row = Pick<ListItemProps, 'title' | 'body' | 'titleColor' | 'bodyColor' | 'leadingElement'>;
type Translate = TFunction<'rentersInsurance'>;

/** Null for a status that this app doesn't know. */
export function readScanResult(findings: Findings, t: Translate): ScanResult | null {
  const { policy, coverage, isCompared, isTakingTooLong } = findings;
  const status = policy.policyScanStatus;
  const { insuranceRequired, uncoveredTenantNames } = coverage;
  const isHouseholdCovered = uncoveredTenantNames.length === 0;
  if (!insuranceRequired || !isCompared) {
    return {
      view: 'thanks',
      title: t('tpi.uploadSuccess.title'),
      subtitle: `${t('tpi.uploadSuccess.subtitleLine1')}\n${t('tpi.uploadSuccess.subtitleLine2')}`,
      footer: { text: t('navigation.done'), leadsTo: 'tasks' },
      visitScreen: 'upload_success',
    };
  }
  if (isInReview(status)) {
    const footer = { text: t('navigation.close'), leadsTo: 'tasks' } as const;
    return isTakingTooLong
      ? {
          view: 'taking too long',
          title: t('tpi.scanProcessing.tooLong.title'),
          subtitle: t('tpi.scanProcessing.tooLong.subtitle'),
          footer,
          feedbackRef: TPIUploadScreen.WAITING_TOO_LONG,
          visitScreen: 'upload_taking_too_long',
        }
      : { view: 'scanning', title: '', subtitle: '', footer, visitScreen: 'upload_processing' };
  }

  const reasons = readReasons(status, policy.nonComplianceReasons);
  const isGood = reasons.length === 0 && isHouseholdCovered;
  const visitScreen = isGood ? 'upload_valid_results' : 'upload_invalid_results';
  if (status === PolicyScanStatus.Timeout) {
    return {
      view: 'not read',
      title: t('tpi.scanTimeout.title'),
      subtitle: t('tpi.scanTimeout.subtitle'),
      footer: { text: t('navigation.tryAgain'), leadsTo: 'another upload' },
      visitScreen,
    };
  }
  if (status === PolicyScanStatus.Unreadable) {
    return {
      view: 'not read',
      title: t('tpi.scanUnreadable.title'),
      subtitle: t('tpi.scanUnreadable.subtitle'),
      offersOtherFile: true,
      footer: { text: t('navigation.finishLater'), leadsTo: 'start' },
      visitScreen,
    };
  }
  if (!Object.values(PolicyScanStatus).includes(status)) return null;
  const isInForce = status === 'Active' || (status === 'Future' && reasons.length === 0);
  return {
    view: 'compared',
    ...writeVerdict(reasons, findings, t),
    rows: writeRows(reasons, policy, t),
    isHouseholdAtRisk: reasons.length === 0 && !isHouseholdCovered,
    offersOtherFile: reasons.length > 0,
    footer: isInForce
      ? { text: t('navigation.done'), leadsTo: 'tasks' }
      : { text: t('navigation.finishLater'), leadsTo: 'start' },
    feedbackRef: reasons.length === 0 ? TPIUploadScreen.VALID_RESULT : undefined,
    visitScreen,
  };
}

/** What each issue is about. They are listed in this order, and of those about one thing only the first. */
const subjects: Record<NonComplianceReason, string> = {
  MissingResidentName: 'resident',
  MissingProvider: 'provider',
  MissingPolicyNumber: 'number',
  MissingCoverageDates: 'period',
  ExpiredPolicyByMoveIn: 'period',
  GapInCoverage: 'period',
  MissingLiabilityCoverage: 'liability',
  InsufficientLiabilityCoverage: 'liability',
  UnknownError: 'unknown',
};
const issueOrder = Object.keys(subjects) as NonComplianceReason[];

function writeVerdict(
  reasons: NonComplianceReason[],
  { policy, coverage }: Findings,
  t: Translate,
): Pick<ScanResult, 'title' | 'subtitle' | 'issues'> {
  const [reason, ...others] = reasons;
  if (!reason) {
    const texts = 'tpi.scanResult';
    return coverage.uncoveredTenantNames.length === 0
      ? { title: t(`${texts}.title`), subtitle: t(`${texts}.subtitle`) }
      : {
          title: t(`${texts}.notFullyCoveredWarning.title`),
          subtitle: t(`${texts}.notFullyCoveredWarning.subtitle`),
        };
  }
  // Whatever else is wrong with it, a better copy of it wouldn't help.
  if (policy.policyScanStatus === PolicyScanStatus.Cancelled) {
    return { title: t('tpi.policyIssueFound'), subtitle: t(describeCancellation(coverage)) };
  }
  const texts = 'tpi.scanResult.nonCompliantPolicy';
  const amount = coverage.requiredCoverageAmount;
  const values = {
    requiredLiabilityAmount: amount ? formatCurrencyWithMinimalPrecision(amount) : '',
    residentName: policy.residentFullName,
    startDate: writeDay(policy.startDate),
  };
  if (others.length > 0) {
    return {
      title: t(`${texts}.multipleProblems.title`),
      subtitle: t(`${texts}.multipleProblems.subtitle`),
      issues: issueOrder
        .filter((issue) => reasons.includes(issue))
        .filter((issue, place, all) => subjects[issue] !== subjects[all[place - 1]!])
        .map((issue) => t(`${texts}.multipleProblems.${keyOf(issue)}`, values)),
    };
  }
  const key = keyOf(reason);
  const enrolment = coverage.tidewatchAutomationEnabled ? 'tidewatchEnabled' : 'tidewatchDisabled';
  return {
    title: t(`${texts}.${key}.title`),
    subtitle:
      key === 'gapInCoverage'
        ? t(`${texts}.${key}.${enrolment}.subtitle`, values)
        : t(`${texts}.${key}.subtitle`, values),
  };
}

function writeRows(
  reasons: NonComplianceReason[],
  { provider, number, startDate, endDate, file, ...policy }: CoveragePolicyRecord,
  t: Translate,
): Row[] {
  const has = (...some: NonComplianceReason[]) => some.some((reason) => reasons.includes(reason));
  const flag = (isFlagged: boolean): Partial<Row> =>
    isFlagged ? { leadingElement: 'alert-circle', bodyColor: 'errorText' } : {};
  const texts = 'tpi.scanResult';
  const missing = `${texts}.nonCompliantPolicy` as const;
  const amount = policy.liabilityCoverageAmount;
  const period = { startDate: writeDay(startDate), endDate: writeDay(endDate) };

  const [noProvider, noNumber] = [has('MissingProvider'), has('MissingPolicyNumber')];
  const rows: Row[] = [
    {
      title: noProvider ? t(`${missing}.missingProvider.missingProvider`) : provider,
      body: noNumber
        ? t(`${missing}.missingPolicyNumber.missingPolicyNumber`)
        : number
          ? `#${number}`
          : '',
      titleColor: noProvider ? 'errorText' : undefined,
      ...flag(noNumber),
      leadingElement: noProvider || noNumber ? 'alert-circle' : undefined,
    },
    {
      title: t(`${texts}.coveragePeriodLabel`),
      body: has('MissingCoverageDates')
        ? t(`${missing}.missingCoverageDates.missingCoverageDates`)
        : startDate && endDate
          ? t(`${texts}.coveragePeriod`, period)
          : '',
      ...flag(has('MissingCoverageDates', 'ExpiredPolicyByMoveIn', 'GapInCoverage')),
    },
    {
      title: t(`${texts}.liabilityCoverage`),
      body: has('MissingLiabilityCoverage')
        ? t(`${missing}.missingLiabilityCoverage.missingLiabilityCoverage`)
        : amount
          ? formatCurrencyWithMinimalPrecision(amount)
          : '',
      ...flag(has('MissingLiabilityCoverage', 'InsufficientLiabilityCoverage')),
    },
    {
      title: t(`${texts}.onThisPolicy`),
      body: has('MissingResidentName')
        ? t(`${missing}.missingResidentName.missingResidentName`, {
            residentName: policy.residentFullName,
          })
        : policy.tenantNames.join(', '),
      ...flag(has('MissingResidentName')),
    },
    ...(file ? [{ title: t(`${texts}.file`), body: file.name }] : []),
  ];
  // A row can be empty, as when the scan has found no insurer.
  return rows.filter(({ title, body }) => title || body);
}
