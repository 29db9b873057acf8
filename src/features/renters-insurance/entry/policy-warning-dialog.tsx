import { useIsFocused, usePreventRemove, useRouter, type Href } from 'expo-router';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Dialog, Icon, Text } from 'design-system';
import { isInReview } from '../coverage/policy';
import { useAnsweredInFront } from '../coverage/use-answered-in-front';
import { usePoliciesAnswer, type CoveragePolicy } from '../coverage/use-coverage-policies';
import { useOccupancyAnswer } from '../coverage/use-occupancy-coverage';

type WayOut = {
  /** Where the page's header leads, if not one step back. */
  wayOut?: Href;
};
type PolicyWarningDialogProps = WayOut & {
  enabled?: boolean;
  latestPolicy: CoveragePolicy | null;
};

/** Lets nobody leave for the first time without a word, who still has to prove insurance. */
export function PolicyWarningDialog({
  enabled = true,
  latestPolicy,
  wayOut,
}: PolicyWarningDialogProps) {
  const coverageAnswer = useOccupancyAnswer({ pollInterval: 15_000 });
  const isCoverageKnown = useAnsweredInFront(coverageAnswer);
  // The caller's latest policy comes from the same list.
  const arePoliciesKnown = useAnsweredInFront(usePoliciesAnswer());

  const { coverage } = coverageAnswer;
  const isMissing =
    coverage?.insuranceRequired && !coverage.tenantCovered && !isInReview(latestPolicy?.status);
  if (!enabled || !isMissing || !isCoverageKnown || !arePoliciesKnown) return null;
  return <PolicyWarningDialogContent wayOut={wayOut} />;
}

/** What a resident does to leave. Whatever else closes the screen is the app's own way. */
const leaving = ['GO_BACK', 'POP', 'RESET'];

/** So that the dialog is out of sight before the screen below it goes. */
const GO_BACK_AFTER_MS = 100;

export function PolicyWarningDialogContent({ wayOut }: WayOut) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi.policyWarning' });
  const router = useRouter();
  const isFocused = useIsFocused();
  const [progress, setProgress] = useState<'armed' | 'warning' | 'told' | 'off'>('armed');

  // Also until the dialog is answered: a second press on the way out comes before it can be read.
  const isHeld = progress === 'armed' || progress === 'warning';
  usePreventRemove(isFocused && isHeld, ({ data: { action }, repeat }) => {
    const isLeaving = leaving.includes(action.type) || (wayOut && action.type === 'POP_TO');
    if (isLeaving) return setProgress('warning');
    setProgress('off');
    return repeat();
  });

  useEffect(() => {
    if (progress !== 'told') return undefined;
    const leave = () => (wayOut ? router.dismissTo(wayOut) : router.back());
    const timer = setTimeout(leave, GO_BACK_AFTER_MS);
    return () => clearTimeout(timer);
  }, [progress, router, wayOut]);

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
        <Text type="headline-small" role="heading" style={styles.centred}>
          {t('header')}
        </Text>
        <Text color="onSurfaceVariant" style={styles.centred}>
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
  centred: { textAlign: 'center' },
}));
