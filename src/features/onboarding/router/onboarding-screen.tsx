/*
 * Loads the home's move-in status, starts the router with it and shows the screen that the router
 * names. Data goes one way: the answer gives the first state, and from then on the screens move
 * the router themselves through its context. Each screen has its own error boundary and is tracked
 * under the router's name for it, as the address stays the same throughout.
 */
import { useIsFocused } from 'expo-router';
import type { ComponentType } from 'react';
import { useTracking } from 'design-system';
import { useTrackCustomEvent } from '@/shared/analytics/use-track-custom-event';
import { OnboardingError } from '@/shared/errors/errors';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { ErrorPageBoundary } from '@/shared/page/error-page-boundary';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { OnboardingHub } from '../hub/onboarding-hub';
import { GetOnboardingStatus } from '../onboarding-status';
import { TasksComplete } from '../tasks-complete/tasks-complete';
import { Welcome } from '../welcome/welcome';
import { OnboardingRouterProvider, useOnboardingRouter } from './onboarding-router-context';

/** The way from the welcome to the new home, one screen after the other. */
export function Onboarding() {
  const residencyId = useResidencyId();
  const { data, failure, isLoading } = useHomeAnswer(GetOnboardingStatus);
  // The router must not mount before the answer is there, because it asks `start` once and never
  // looks at `data` again.
  if (isLoading) return <LoadingSpinner />;
  return (
    <OnboardingRouterProvider
      start={() => {
        // This runs while the provider renders for the first time, so a throw here reaches the
        // error boundary above the move-in and not the one around a single screen. A missing
        // status is treated like a failed request; without one there is no telling where to begin.
        const onboardingStatus = data?.residency.onboardingStatus;
        if (onboardingStatus) return { onboardingStatus, residencyId };
        throw new OnboardingError('Failed to load residency onboarding status', { cause: failure });
      }}
    >
      <OnboardingRouter />
    </OnboardingRouterProvider>
  );
}

/**
 * Keyed by the router's own names, so a screen added to the machine doesn't compile until it has a
 * component here.
 */
const screens: Record<ReturnType<typeof useOnboardingRouter>['value'], ComponentType> = {
  welcome: Welcome,
  hub: OnboardingHub,
  tasksComplete: TasksComplete,
};

function OnboardingRouter() {
  const { value } = useOnboardingRouter();
  const isFocused = useIsFocused();
  const { Track } = useTracking({ virtualPathname: value });
  useTrackVirtualPage(value);
  const Screen = screens[value];
  // The key gives each screen a fresh boundary, so an error on "hub" is gone once the router is at
  // "tasksComplete".
  return (
    // Inside the router, so that "Refresh" brings back the same screen.
    <ErrorPageBoundary key={value} isFocused={isFocused}>
      <Track>
        <Screen />
      </Track>
    </ErrorPageBoundary>
  );
}

/** These screens share one address, so each is reported by its name, whenever the resident is back on it. */
function useTrackVirtualPage(virtualPathname: string) {
  const { trackCustomEvent } = useTrackCustomEvent();
  const isFocused = useIsFocused();
  // While another page covers the move-in the delay is undefined instead of 0, and coming back
  // sets it to 0 again. The name is passed as well, so that going from "welcome" to "hub" counts
  // as a new view though the focus didn't change.
  useTimeout(
    () => trackCustomEvent({ customEventName: 'virtual_page_view', virtualPathname }),
    isFocused ? 0 : undefined,
    virtualPathname,
  );
}
