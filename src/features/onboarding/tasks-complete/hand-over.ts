import type { Href } from 'expo-router';
import type { Sending } from '@/shared/outbox/sending';
import { navigateWhenOpen } from '@/shared/navigation/navigate-when-open';
import { authActor } from '@/shared/session/auth-actor';
import { unitsSelector } from '@/shared/session/selectors';
import { markOnboardingComplete, UnitType } from '@/shared/session/units';
import { statusSending, type OnboardingStatus } from '../onboarding-status';

type HandOver = {
  onboardingStatus: OnboardingStatus;
  /** After the move-in the home's portal site takes over. */
  onboardingOnly: boolean;
};

/**
 * Sends the last status of a move-in. The server then counts the home as lived in, so the app opens its
 * screens as soon as the answer comes, whichever screen shows.
 */
export const handOverSending: Sending<HandOver, unknown> = {
  name: 'onboarding-hand-over',
  isIdempotent: true,

  async send({ onboardingStatus, onboardingOnly }, api) {
    const outcome = await statusSending.send(onboardingStatus, api);
    if (outcome.is === 'arrived') handleCompleteOnboardingNativeNav({ ...api, onboardingOnly });
    return outcome;
  },
};

type FinishedHome = { residencyId: string; onboardingOnly: boolean };

/** Opens the screens of a home that was moved into, if it is the selected one. */
export function handleCompleteOnboardingNativeNav({ residencyId, onboardingOnly }: FinishedHome) {
  const { units, selectedUnitUuid } = unitsSelector(authActor.getSnapshot());
  const home = units.find((unit) => unit.residencyId === residencyId);
  if (!home) return;
  const category = onboardingOnly ? UnitType.Residesk : UnitType.Hearthlane;
  authActor.send({
    type: 'OVERRIDE_UNITS',
    units: markOnboardingComplete(units, home.uuid, category),
  });
  if (!onboardingOnly || home.uuid !== selectedUnitUuid) return;

  const initialURL = new URL('/connect?onboarding_complete=true', home.vhostUrl).href;
  void navigateWhenOpen(authActor, { pathname: '/webview', params: { initialURL } } as Href);
}
