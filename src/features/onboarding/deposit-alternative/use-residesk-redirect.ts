import type { Href } from 'expo-router';
import { useRouter } from 'expo-router';
import { useClient } from 'urql';
import { askServer } from '@/shared/api/ask-server';
import { graphql } from '@/shared/api/graphql';
import { OnboardingError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { areTasksWritten, useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { useResidencyId } from '@/shared/session/session-hooks';

const ResideskRedirect = graphql(`
  query ResideskRedirect(
    $residencyId: ID!
    $resideskInitialPath: String!
    $hearthlaneDeepLink: String
    $addTenantUuidQueryParam: Boolean
    $addRemoteTrueQueryParam: Boolean
  ) {
    onboardingResideskRedirectUrls(
      residencyId: $residencyId
      resideskInitialPath: $resideskInitialPath
      hearthlaneDeepLink: $hearthlaneDeepLink
      addTenantUuidQueryParam: $addTenantUuidQueryParam
      addRemoteTrueQueryParam: $addRemoteTrueQueryParam
    ) {
      __typename
      ... on OnboardingResideskRedirectUrlsType {
        webRedirectUrl
        nativeRedirectUrl
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** Leads past the partner to the portal's payments, in place of the screens of their offer. */
export function useResideskRedirect(hearthlaneDeepLink: string) {
  const client = useClient();
  const residencyId = useResidencyId();
  const router = useRouter();
  const isInFront = useIsInFront();
  const writeTask = useTaskWriter();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();

  /** It signs the resident in once, so each press needs a new one. */
  const findAddress = async () => {
    const { onboardingResideskRedirectUrls: answer } = await askServer(client, ResideskRedirect, {
      residencyId,
      resideskInitialPath: '/payments',
      hearthlaneDeepLink,
      addTenantUuidQueryParam: true,
      addRemoteTrueQueryParam: false,
    });
    if (answer.__typename !== 'OnboardingResideskRedirectUrlsType') throw new Error(answer.message);
    return answer.nativeRedirectUrl;
  };

  const { run, isRunning } = useSingleRun(async () => {
    if (!isInFront()) return;
    try {
      const initialURL = await findAddress();
      if (isInFront()) writeTask('partnerMet');
      await areTasksWritten(client);
      if (!isInFront()) return;
      router.replace({ pathname: '/onboarding/webview', params: { initialURL } } as Href);
    } catch (cause) {
      const error = new OnboardingError('Failed to get login token link', { cause });
      if (isInFront()) throwToErrorBoundary(error);
    }
  });
  return { fetching: isRunning, redirectToResideskPayment: run };
}
