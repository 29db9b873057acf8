import { useClient } from 'urql';
import { askServer } from '@/shared/api/ask-server';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { Datadog } from '@/shared/monitoring/datadog';
import { appLink } from '@/shared/navigation/app-link';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { openUntilReturn } from '@/shared/platform/in-app-browser';
import { useResidencyId } from '@/shared/session/session-hooks';
import type { TaskCardProps } from '../hub/task-cards';
import { RbpStepQuery } from '../move-in-tasks';

type Hub = Pick<
  TaskCardProps,
  'reexecuteOnboardingFlowStepsQuery' | 'setPageLoading' | 'onError' | 'onSelectionsConfirmed'
>;

/** The page of another company on which residents choose their benefits. */
export function useBenefitsPage({
  reexecuteOnboardingFlowStepsQuery,
  setPageLoading,
  onError,
  onSelectionsConfirmed,
}: Hub) {
  const client = useClient();
  const residencyId = useResidencyId();
  const isInFront = useIsInFront();

  const findPage = async () => {
    setPageLoading(true);
    try {
      const answer = await askServer(client, RbpStepQuery, { residencyId });
      return pageAddress(answer.onboardingSecondNatureRedirectUrl);
    } finally {
      setPageLoading(false);
    }
  };

  const { run, isRunning } = useSingleRun(async () => {
    onError('rbpErrorMessage', false);
    try {
      const page = await findPage();
      if (!isInFront()) return;
      const returned = await openUntilReturn(page, appLink('/onboarding'));
      // Another home may have been chosen meanwhile.
      if (!returned || !isInFront()) return;
      if (new URL(returned).searchParams.get('isConfirmed') === 'true') onSelectionsConfirmed();
      else void reexecuteOnboardingFlowStepsQuery();
    } catch (error) {
      Datadog.logError('Could not open the benefits page', { error: error as Error });
      onError('rbpErrorMessage', true);
    }
  });
  return { openBenefits: () => void run(), isOpen: isRunning };
}

type Answer = { __typename: string; redirectUrl?: string };

function pageAddress({ __typename, redirectUrl }: Answer): string {
  if (!redirectUrl) throw new Error(`Received ${__typename} in place of an address`);
  return `${redirectUrl}${redirectUrl.includes('?') ? '&' : '?'}isMobile=true`;
}
