import { useState } from 'react';
import { graphql } from '@/shared/api/graphql';
import { OnboardingError } from '@/shared/errors/errors';
import { appLink } from '@/shared/navigation/app-link';
import { useReturnParameter } from '@/shared/navigation/use-return-parameter';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { useOnboardingResideskRedirect } from '../portal/use-onboarding-residesk-redirect';
import { useRefreshOnReturn } from '../use-refresh-on-return';

const OnboardingSignableDocuments = graphql(`
  query OnboardingSignableDocuments($residencyId: ID!) {
    signableDocuments(residencyId: $residencyId) {
      __typename
      ... on SignableDocuments {
        signableDocuments {
          id
          name
          status
        }
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** What the resident signs beside the lease, one by one in the portal. */
export function useSignableDocuments() {
  const { data, refresh } = useHomeAnswer(OnboardingSignableDocuments, {
    orThrow: OnboardingError,
  });
  const documents = data?.signableDocuments.signableDocuments.map(({ id, name, status }) => ({
    id,
    name,
    isSigned: status !== 'WaitingForSigners',
  }));

  const [opened, setOpened] = useState<string>();
  const { fetching, handleRedirectToResideskNative } = useOnboardingResideskRedirect();
  const open = (id: string) => {
    if (!fetching) setOpened(id);
    void handleRedirectToResideskNative({
      resideskInitialPath: `/forms/documents/${id}`,
      hearthlaneDeepLink: appLink('/onboarding/documents'),
      addTenantUuidQueryParam: true,
      addRemoteTrueQueryParam: true,
      dismissToPath: '/onboarding/documents',
    });
  };

  const { readAgain, isReadingAgain } = useRefreshOnReturn(refresh);
  const [isOneCanceled, setIsOneCanceled] = useState(false);
  useReturnParameter('documentSigned', () => void readAgain());
  useReturnParameter('documentCanceled', () => {
    setIsOneCanceled(true);
    void readAgain();
  });
  useReturnParameter('refetchData', () => void readAgain());

  return {
    documents,
    isReadingAgain,
    isOneCanceled,
    open,
    opening: fetching ? opened : undefined,
  };
}
