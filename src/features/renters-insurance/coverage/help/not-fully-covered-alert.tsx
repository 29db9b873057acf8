import { max } from 'date-fns/max';
import { startOfToday } from 'date-fns/startOfToday';
import { SheetManager, Text, UntrackedListItemV2 } from 'design-system';
import type { ReactNode } from 'react';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { PressableButton } from '../controls/pressable-button';
import { useAnsweredInFront } from '../use-answered-since';
import { useOccupancyAnswer, type OccupancyCoverage } from '../use-occupancy-coverage';
import { notCoveredText } from './household-texts';
import { OccupancyCoverageActionSheetName } from './sheets';

/** A policy is accepted, but somebody else on the lease has none yet: who that is, and what they can do. */
export function NotFullyCoveredAlert({ coverage }: { coverage: OccupancyCoverage }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi' });
  return (
    <HouseholdAlert coverage={coverage}>
      <Trans
        t={t}
        i18nKey={`occupancyCoverageActionSheet.${notCoveredText(coverage)}`}
        values={{
          roommatesUncovered: t('occupancyCoverageActionSheet.roommatesUncoveredList', {
            value: coverage.uncoveredTenantNames,
          }),
        }}
        components={{ strong: <Text weight="medium" /> }}
      />{' '}
      {t('scanResult.notFullyCoveredWarning.ownPolicies')}
    </HouseholdAlert>
  );
}

type HouseholdAlertProps = {
  coverage: OccupancyCoverage;
  /** What is missing. */
  children: ReactNode;
};

function HouseholdAlert({ coverage, children }: HouseholdAlertProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi' });
  return (
    <View style={styles.section}>
      <UntrackedListItemV2
        layoutVariant="stacked-single-line"
        leadingElement="alert-circle"
        leadingIconColor="errorText"
        body={t('scanResult.notFullyCoveredWarning.description')}
        bodyColor="onSurface"
        bodyNumberOfLines={0}
        borderWidth={1}
        borderColor="warning"
        trailingElement={() => (
          <PressableButton
            onPress={() =>
              void SheetManager.show(OccupancyCoverageActionSheetName, { payload: coverage })
            }
            style={styles.why}
          >
            <Text type="label-small" color="primaryText">
              {t('scanResult.notFullyCoveredWarning.why')}
            </Text>
          </PressableButton>
        )}
        style={styles.alert}
      />
      <Text color="onSurfaceVariant">{children}</Text>
    </View>
  );
}

const POLL_MS = 15_000;

/** Waits for the server's answer: a policy that was just added may have changed what the cache says. */
function useHouseholdAtRisk() {
  const answer = useOccupancyAnswer({ pollInterval: POLL_MS, orThrow: false });
  const isAnswered = useAnsweredInFront(answer);
  const { coverage } = answer;
  const isSomebodyUncovered =
    isAnswered && coverage?.insuranceRequired && coverage.uncoveredTenantNames.length > 0;
  return isSomebodyUncovered ? coverage : undefined;
}

/** Below a policy that was bought here: says who else has none, or that this one begins too late. */
export function HouseholdAfterPurchase({ startsOn }: { startsOn: string }) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'tpi.scanResult.nonCompliantPolicy.gapInCoverage',
  });
  const coverage = useHouseholdAtRisk();
  if (!coverage) return null;
  if (coverage.tenantCovered) return <NotFullyCoveredAlert coverage={coverage} />;

  const start = readDate(startsOn);
  const neededFrom = max([readDate(coverage.moveInDate) ?? 0, startOfToday()]);
  // The policy begins in time, and the server just hasn't counted it yet.
  if (!start || start <= neededFrom) return null;
  const enrolment = coverage.tidewatchAutomationEnabled ? 'tidewatchEnabled' : 'tidewatchDisabled';
  return (
    <HouseholdAlert coverage={coverage}>
      {t(`${enrolment}.subtitle`, { startDate: numericDateFormatter(start, 'MM/dd/yyyy') })}
    </HouseholdAlert>
  );
}

/** On each screen that tells a resident of cover: says who else on the lease has none. */
export function OthersWithoutCover() {
  const coverage = useHouseholdAtRisk();
  return coverage?.tenantCovered && <NotFullyCoveredAlert coverage={coverage} />;
}

const styles = StyleSheet.create((theme) => ({
  section: { alignSelf: 'stretch', gap: theme.spacing.sm },
  alert: { borderRadius: theme.shape.corner.sm },
  why: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
}));
