import { createStandardRouterNavigator, StackRouter } from 'expo-router';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { Provider as GraphQLProvider } from 'urql';
import { SheetProvider } from 'design-system';
import { DiscardChangesDialog } from '@/features/utilities/confirmation/discard-changes';
import { useTrackUserId } from '@/shared/analytics/use-track-user-id';
import { useGraphqlClientStore } from '@/shared/api/graphql-client-store';
import { useWhen } from '@/shared/hooks/use-when';
import { useResumeOutbox } from '@/shared/outbox/use-resume-outbox';
import { ErrorPageBoundary } from '@/shared/page/error-page-boundary';
import { FabProvider } from '@/shared/page/fab-provider';
import { LoadingFallbackScreen } from '@/shared/page/loading-fallback-screen';
import { SheetFrame } from '@/shared/page/sheet-frame';
import { FullStoryConfig } from '@/shared/platform/does-nothing-on-android';
import { getIsEmbeddedInIframe } from '@/shared/platform/page-frame';
import { AuthContext } from '@/shared/session/auth-context';
import { unitTypeSelector } from '@/shared/session/selectors';
import { UnitType } from '@/shared/session/units';
import { UnitSelectorDialog } from '@/shared/session/unit-selector-dialog';
import { useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { UnsentNotice } from './unsent-notice';
import { UserVersionCheckGate } from './updates/version-check-gate';

/**
 * What signed-in residents see. Keyboard and sheets are set up here and not around the whole app: the
 * sign-in screen needs neither, and comes up sooner without their code.
 */
export function AppLayout() {
  const client = useGraphqlClientStore((state) => state.client);
  useTrackUserId();
  const userId = useUserInfo()?.userId;
  const residencyId = useResidencyId();
  useWhen(userId, (id) => FullStoryConfig.configure((replay) => replay.identify(id)));

  if (!client) return null;
  return (
    <ErrorPageBoundary>
      <FabProvider>
        <GraphQLProvider value={client}>
          <KeyboardProvider>
            <SheetProvider owner={residencyId} Frame={SheetFrame}>
              <AuthenticatedNav />
            </SheetProvider>
          </KeyboardProvider>
        </GraphQLProvider>
      </FabProvider>
    </ErrorPageBoundary>
  );
}

/** Only one group is ever open: it needs no views of a stack around it. */
const Groups = createStandardRouterNavigator(
  ({ state, descriptors }) => descriptors[state.routes[state.index]!.key]?.render(),
  StackRouter,
);

/** Opens the one group of screens that fits the selected home. */
function AuthenticatedNav() {
  const unitType = AuthContext.useSelector(unitTypeSelector);
  const asksForUnit = AuthContext.useSelector(({ context }) => context.showUnitSelector);
  const isEmbedded = getIsEmbeddedInIframe();
  useResumeOutbox();

  if (!unitType) return <LoadingFallbackScreen />;
  return (
    <UserVersionCheckGate>
      <ErrorPageBoundary>
        <Groups>
          <Groups.Protected guard={unitType === UnitType.Hearthlane && !isEmbedded}>
            <Groups.Screen name="(live-in)" />
          </Groups.Protected>
          <Groups.Protected guard={unitType === UnitType.Onboarding && !isEmbedded}>
            <Groups.Screen name="(onboarding)" />
          </Groups.Protected>
          <Groups.Protected guard={unitType === UnitType.Residesk && !isEmbedded}>
            <Groups.Screen name="(residesk)" />
          </Groups.Protected>
        </Groups>
        <UnsentNotice />
        <DiscardChangesDialog />
        {asksForUnit && !isEmbedded && <UnitSelectorDialog initialOpen />}
      </ErrorPageBoundary>
    </UserVersionCheckGate>
  );
}
