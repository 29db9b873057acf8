/*
 * Asks the server for the addresses of a portal page and opens one of them, in the app's own web
 * view or as a plain web address. Both ways go through one shared run, which fetches the
 * addresses, waits for the tasks' writes, checks that the resident is still here and only then
 * calls the opener it was given. The promise gives true once the opener was called, and false when
 * the resident has left or the addresses did not come. In the latter case the error also goes to
 * the error boundary.
 */
import type { Href } from 'expo-router';
import { useRouter } from 'expo-router';
import type { ResultOf } from 'gql.tada';
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { areTasksWritten } from '@/shared/residency/move-in-task-writer';
import { useResidencyId } from '@/shared/session/session-hooks';

/**
 * One request brings the web and the native address together, so both ways of opening share it and
 * each picks its own from the answer.
 */
const getOnboardingResideskRedirectUrls = graphql(`
  mutation getOnboardingResideskRedirectUrls(
    $residencyId: ID!
    $resideskInitialPath: String!
    $hearthlaneDeepLink: String
    $addTenantUuidQueryParam: Boolean
    $addRemoteTrueQueryParam: Boolean
  ) {
    getOnboardingResideskRedirectUrls(
      input: {
        residencyId: $residencyId
        resideskInitialPath: $resideskInitialPath
        hearthlaneDeepLink: $hearthlaneDeepLink
        addTenantUuidQueryParam: $addTenantUuidQueryParam
        addRemoteTrueQueryParam: $addRemoteTrueQueryParam
      }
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

/**
 * The one kind of answer that carries addresses. An opener takes this type, so it can't be called
 * with a `Problem`.
 */
type Addresses = Extract<
  ResultOf<typeof getOnboardingResideskRedirectUrls>['getOnboardingResideskRedirectUrls'],
  { __typename: 'OnboardingResideskRedirectUrlsType' }
>;

type PortalPage = {
  /** The page's path on the portal. */
  resideskInitialPath: string;
  /** Where the portal leads when the resident is done: an `appLink`. */
  hearthlaneDeepLink?: string;
  /**
   * These names must match the mutation's variables, because the page is spread into them as it
   * is. A flag that is left out stays out of the request.
   */
  addTenantUuidQueryParam?: boolean;
  addRemoteTrueQueryParam?: boolean;
};

/** Opens a page of the home's portal on which a task of the move-in is done. Both ways give true if it opens. */
export function useOnboardingResideskRedirect() {
  const client = useClient();
  const residencyId = useResidencyId();
  const router = useRouter();
  const isInFront = useIsInFront();
  const { openUrl } = useOpenUrl();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();

  // Both handlers share this run, so `fetching` is true whichever of them was pressed.
  const { run, isRunning } = useSingleRun(
    async (page: PortalPage, open: (addresses: Addresses) => void) => {
      // The two start together, so the wait is as long as the slower one and not their sum. Only
      // the first result is kept; the second is there for its waiting, so that the portal doesn't
      // open before it has settled.
      const [{ data, error }] = await Promise.all([
        client.mutation(getOnboardingResideskRedirectUrls, { residencyId, ...page }).toPromise(),
        areTasksWritten(client),
      ]);
      // The resident has gone on meanwhile. The address is good for now only.
      if (!isInFront()) return false;
      const addresses = data?.getOnboardingResideskRedirectUrls;
      // Both checks are needed: urql reports a failed request in `error` without rejecting, while
      // a `Problem` comes as ordinary data with no `error` at all.
      if (!error && addresses?.__typename === 'OnboardingResideskRedirectUrlsType') {
        open(addresses);
        return true;
      }
      // After a `Problem` there is no `error`, so the cause is undefined then and the message
      // stands alone.
      const message = 'Failed to get onboarding residesk redirect URLs';
      throwToErrorBoundary(new Error(message, { cause: error }));
      return false;
    },
  );

  // `dismissToPath` is taken out before the run, since the rest of the page becomes the mutation's
  // variables. It goes to the web view's route as a parameter instead, and is left out there when
  // empty, which makes the route fall back to "/onboarding".
  return {
    fetching: isRunning,
    /** `dismissToPath`: where the page's close button leads; the hub when left out. */
    handleRedirectToResideskNative: ({
      dismissToPath,
      ...page
    }: PortalPage & { dismissToPath?: `/${string}` }) =>
      run(page, ({ nativeRedirectUrl: initialURL }) =>
        router.navigate({
          pathname: '/onboarding/webview',
          params: { initialURL, ...(dismissToPath && { dismissToPath }) },
        } as Href),
      ),
    // Takes no `dismissToPath`, because this way doesn't pass through the app's web view route
    // with its close button.
    handleRedirectToResideskWeb: (page: PortalPage) =>
      run(page, ({ webRedirectUrl }) =>
        openUrl(webRedirectUrl, { prependWithBase: false, newTab: false }),
      ),
  };
}
