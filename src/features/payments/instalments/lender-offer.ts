import type { PaymentsRoot } from '../home/payments-root';

type LenderAnswer = PaymentsRoot['besteggEnrollment'];

export type LenderOffer = {
  showBesteggLearnMoreLink: boolean;
  showBesteggStatusCard: boolean;
  showUnavailableBanner: boolean;
  besteggToken?: string;
};

const nothing: LenderOffer = {
  showBesteggLearnMoreLink: false,
  showBesteggStatusCard: false,
  showUnavailableBanner: false,
};

/** What the payments page shows of the lender. */
export function extractBesteggData(answer: LenderAnswer): LenderOffer {
  if (answer?.__typename !== 'BesteggEnrollmentQueryType' || lacksToken(answer)) return nothing;
  return {
    showBesteggLearnMoreLink: answer.allowedToApply === true && !hasApplied(answer),
    showBesteggStatusCard: showsStatus(answer),
    // Also for residents who may no longer apply.
    showUnavailableBanner: answer.besteggEnrollment?.showUnavailableBanner ?? false,
    besteggToken: answer.token ?? undefined,
  };
}

/** The status can't be shown although there is one. */
export const lacksToken = (answer: LenderAnswer) =>
  answer?.__typename === 'BesteggEnrollmentQueryType' && showsStatus(answer) && !answer.token;

type Enrollment = Extract<LenderAnswer, { __typename: 'BesteggEnrollmentQueryType' }>;
type Status = NonNullable<Enrollment['besteggEnrollment']>['status'];

const isOnlyBegun: Record<Status, boolean> = {
  Started: true,
  Enrolled: false,
  Ineligible: false,
  Paused: false,
};

const hasApplied = ({ besteggEnrollment: enrollment }: Enrollment) =>
  Boolean(enrollment && !isOnlyBegun[enrollment.status]);

const showsStatus = (answer: Enrollment) => answer.allowedToApply === true && hasApplied(answer);
