import { useIsDialogOpen } from 'design-system';
import type { Href } from 'expo-router';
import { useRouter } from 'expo-router';
import type { ResultOf } from 'gql.tada';
import { useEffect, useRef } from 'react';
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { isOutOfReach } from '@/shared/errors/combined-error';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { i18n } from '@/shared/localization/i18n';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { isOffline } from '@/shared/platform/connection';
import { showNativeAlert } from '@/shared/platform/native-alert';
import { areTasksWritten } from '@/shared/residency/move-in-task-writer';
import { useResidencyId } from '@/shared/session/session-hooks';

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

export const tellOutOfReach = () =>
  showNativeAlert(
    i18n.t('common:fullscreenErrorBoundary.header'),
    isOffline()
      ? i18n.t('common:loadFailure.noNetwork')
      : i18n.t('residesk:genericErrors.fullscreenErrors.generic.message'),
    [{ text: i18n.t('common:loadFailure.close') }],
  );

type Addresses = Extract<
  ResultOf<typeof getOnboardingResideskRedirectUrls>['getOnboardingResideskRedirectUrls'],
  { __typename: 'OnboardingResideskRedirectUrlsType' }
>;

type PortalPage = {
  /** The page's path on the portal. */
  resideskInitialPath: string;
  /** Where the portal leads when the resident is done: an `appLink`. */
  hearthlaneDeepLink?: string;
  addTenantUuidQueryParam?: boolean;
  addRemoteTrueQueryParam?: boolean;
};

/** Opens a page of the home's portal on which a task of the move-in is done. Both ways give true if it opens. */
export function useOnboardingResideskRedirect() {
  const client = useClient();
  const residencyId = useResidencyId();
  const router = useRouter();
  const isInFront = useIsInFront();
  const isDialogOpen = useIsDialogOpen();
  const isCovered = useRef(false);
  useEffect(() => void (isCovered.current = isDialogOpen), [isDialogOpen]);
  const { openUrl } = useOpenUrl();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();

  const { run, isRunning } = useSingleRun(
    async (page: PortalPage, open: (addresses: Addresses) => void) => {
      const [{ data, error }] = await Promise.all([
        client.mutation(getOnboardingResideskRedirectUrls, { residencyId, ...page }).toPromise(),
        areTasksWritten(client),
      ]);
      // The resident has gone on meanwhile. The address is good for now only.
      if (!isInFront() || isCovered.current) return false;
      const addresses = data?.getOnboardingResideskRedirectUrls;
      if (!error && addresses?.__typename === 'OnboardingResideskRedirectUrlsType') {
        open(addresses);
        return true;
      }
      // What the resident has pressed stays in sight, to be pressed again.
      if (isOutOfReach(error)) {
        tellOutOfReach();
        return false;
      }
      const message = 'Failed to get onboarding residesk redirect URLs';
      throwToErrorBoundary(new Error(message, { cause: error }));
      return false;
    },
  );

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
    handleRedirectToResideskWeb: (page: PortalPage) =>
      run(page, ({ webRedirectUrl }) =>
        openUrl(webRedirectUrl, { prependWithBase: false, newTab: false }),
      ),
  };
}
