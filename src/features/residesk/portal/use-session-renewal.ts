import { useEffect, useState } from 'react';
import { onReconnect } from '@/shared/platform/connection';
import { AuthContext } from '@/shared/session/auth-context';
import type { AuthActor } from '@/shared/session/auth-types';
import { getAccessToken } from '@/shared/session/get-access-token';
import type { Unit } from '@/shared/session/units';
import { Attempt } from '../downloads/attempt';
import { oauthLogin } from '../downloads/portal-sign-in';
import { rootStore } from '../store/root-store';
import { createVhost } from './portal-hosts';

/**
 * Signs in to the portal again by a request of the app's own: the page stays as it is, with all that is typed
 * there. What fails is tried again with the next network, and at the next `renew`.
 */
export function useSessionRenewal(unit: Unit) {
  const actor = AuthContext.useActorRef();
  const [step, setStep] = useState<'none' | 'due' | 'failed'>('none');

  useEffect(() => {
    if (step !== 'due') return;
    signIn(unit, actor).then(
      () => setStep('none'),
      () => setStep('failed'),
    );
  }, [step, unit, actor]);
  useEffect(() => (step === 'failed' ? onReconnect(() => setStep('due')) : undefined), [step]);

  return { isRenewing: step === 'due', renew: () => setStep('due') };
}

async function signIn({ uuid, vhostUrl }: Unit, actor: AuthActor) {
  const accessToken = await getAccessToken(actor, 'reactive');
  const attempt = new Attempt();
  const { selectedUnitUrl } = rootStore.getState();
  const vhost = createVhost(vhostUrl);
  await oauthLogin({ vhost, accessToken, unitUid: uuid, selectedUnitUrl, attempt }).finally(() =>
    attempt.end(),
  );
}
