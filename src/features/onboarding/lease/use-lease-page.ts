import { appLink } from '@/shared/navigation/app-link';
import { useOnboardingResideskRedirect } from '../portal/use-onboarding-residesk-redirect';

/** The page of the portal on which a lease is read and signed. It leads back to the hub. */
export function useLeasePage() {
  const { fetching, handleRedirectToResideskNative } = useOnboardingResideskRedirect();
  return {
    isOpening: fetching,
    openLease: (id: string) =>
      handleRedirectToResideskNative({
        resideskInitialPath: `/lease_documents/${id}`,
        hearthlaneDeepLink: appLink('/onboarding'),
        addTenantUuidQueryParam: true,
        addRemoteTrueQueryParam: true,
      }),
  };
}
