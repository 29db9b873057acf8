import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { useFeatures } from '@/shared/residency/use-features';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { canPayOnline, paymentSettingsQuery } from '../payment-settings';
import { HomeLoader } from './home-loader';
import { getHomePermissions, homeFlags } from './home-permissions';
import { HomeLoaderErrorView, HomeLoading, useReportLoadFailure } from './home-loading';

/** Learns what the page may offer. Once that is known the page stays, whatever a later answer brings. */
export function HomeFeatureLoader() {
  const flags = useFeatures(homeFlags);
  const { data, failure } = useHomeAnswer(paymentSettingsQuery, { inParts: true });
  useReportLoadFailure('HomeFeatureLoader', data ? undefined : failure);

  const areFlagsMissing = !flags.fetching && !flags.data;
  useWhen(areFlagsMissing, () =>
    Datadog.logError('Payments.HomeLoader: Feature flags were not fetched'),
  );

  if (!data && failure) return <HomeLoaderErrorView />;
  if (!data || flags.fetching) return <HomeLoading />;
  const paymentsEnabled = canPayOnline(data.paymentSettings) ?? true;
  return <HomeLoader permissions={getHomePermissions(flags.data, paymentsEnabled)} />;
}
