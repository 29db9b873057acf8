import { usePathname } from 'expo-router';
import { ProofPage } from '../proof-page';
import { partners } from './partners';

/** The partners' screens name themselves. Behind the one for signing in, the policy is proved. */
export function PartnersLayout() {
  const path = usePathname();
  const isSigningIn = Object.keys(partners).some((name) => path.endsWith(name));
  return (
    <ProofPage
      title=""
      exit={isSigningIn ? '/renters-insurance/get-started' : '/onboarding'}
      testID="ri-widgets-page"
    />
  );
}
