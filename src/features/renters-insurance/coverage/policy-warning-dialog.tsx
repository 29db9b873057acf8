import { useIsFocused, usePreventRemove, useRouter, type Href } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Dialog, Heading, Icon, Text } from 'design-system';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { isOnItsWay } from './non-compliance';
import { useAnsweredInFront } from './use-answered-since';
import { usePoliciesAnswer, type CoveragePolicy } from './use-coverage-policies';
import { useOccupancyAnswer } from './use-occupancy-coverage';

type ExitRoute = {
  /** Where the page's header leads, if not one step back. */
  exitRoute?: Href;
};
type PolicyWarningDialogProps = ExitRoute & {
  enabled?: boolean;
  latestPolicy: CoveragePolicy | null;
};

/** When a resident leaves without the insurance that the lease requires, says once that it is missing. */
export function PolicyWarningDialog({
  enabled = true,
  latestPolicy,
  exitRoute,
}: PolicyWarningDialogProps) {
  const coverageAnswer = useOccupancyAnswer({ pollInterval: 15_000 });
  const isCoverageKnown = useAnsweredInFront(coverageAnswer);
  // `latestPolicy` comes from the same list, so it is current once this one is.
  const arePoliciesKnown = useAnsweredInFront(usePoliciesAnswer());

  const { coverage } = coverageAnswer;
  const isMissing =
    coverage?.insuranceRequired && !coverage.tenantCovered && !isOnItsWay(latestPolicy);
  if (!enabled || !isMissing || !isCoverageKnown || !arePoliciesKnown) return null;
  return <PolicyWarningDialogContent exitRoute={exitRoute} />;
}

/** The router's actions when a resident leaves. Any other comes from the app itself, and passes. */
const leaving = ['GO_BACK', 'POP', 'RESET'];

/** The dialog has to close before the screen below it does. */
const GO_BACK_AFTER_MS = 100;

export function PolicyWarningDialogContent({ exitRoute }: ExitRoute) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi.policyWarning' });
  const router = useRouter();
  const isFocused = useIsFocused();
  const [progress, setProgress] = useState<'armed' | 'warning' | 'told' | 'off'>('armed');

  // Also while the dialog shows: a second press on the way out would close it before it can be read.
  const isHeld = progress === 'armed' || progress === 'warning';
  usePreventRemove(isFocused && isHeld, ({ data: { action }, repeat }) => {
    const isLeaving = leaving.includes(action.type) || (exitRoute && action.type === 'POP_TO');
    if (isLeaving) return setProgress('warning');
    setProgress('off');
    return repeat();
  });

  const leave = () => (exitRoute ? router.dismissTo(exitRoute) : router.back());
  useTimeout(leave, progress === 'told' ? GO_BACK_AFTER_MS : undefined);

  return (
    <Dialog
      visible={progress === 'warning'}
      aria-label={t('header')}
      actions={[
        {
          label: t('okButton'),
          trackingId: 'ri-policy-warning-ok-button',
          onPress: () => setProgress('told'),
        },
      ]}
    >
      <View style={styles.content}>
        <View style={styles.badge}>
          <Icon name="exclamation-thick" size={20} color="onWarningContainer" />
        </View>
        <Heading isCentred>{t('header')}</Heading>
        <Text color="onSurfaceVariant" isCentred>
          {t('description')}
        </Text>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { alignItems: 'center', gap: theme.spacing.md },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.warningContainer,
  },
}));
