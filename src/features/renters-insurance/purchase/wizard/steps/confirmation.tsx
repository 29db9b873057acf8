import { ButtonFooter, Heading, Icon, Text } from 'design-system';
import { useIsFocused, useLocalSearchParams, useRouter, type Href } from 'expo-router';
import { useCallback, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useWhen } from '@/shared/hooks/use-when';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { EdgeToEdgeLoading } from '../../../coverage/controls/edge-to-edge-page';
import { onBackKey } from '@/shared/platform/back-key';
import { useResidency } from '@/shared/residency/use-residency';
import { Confetti } from '../../../coverage/controls/confetti';
import { Label } from '../../../coverage/controls/label';
import { NavigationButton } from '../../../coverage/controls/navigation-button';
import { hasIssue, PolicySource } from '../../../coverage/policy';
import { getLatestPolicy, useCoveragePolicies } from '../../../coverage/use-coverage-policies';
import { useBuyFlowValue } from '../../flow/buy-flow-form';
import { usePurchasedPolicyStore, type PurchasedPolicy } from '../../purchased-policy-store';
import { StepScreen } from '../step-screen';
import { useExitRoute } from '../use-exit-route';

/** The policy is bought. */
export function ConfirmationStep() {
  const policy = usePurchasedPolicyStore((state) => state.policy);
  return policy ? <Confirmation policy={policy} /> : <PolicyOnFile />;
}

/**
 * After a reload the app has forgotten the bought policy, so it is looked up on file. When there is none,
 * as after following a link, the purchase opens.
 */
export function PolicyOnFile() {
  const router = useRouter();
  const setPolicy = usePurchasedPolicyStore((state) => state.setPolicy);
  const policies = useCoveragePolicies();
  const { residency } = useResidency();
  const isFocused = useIsFocused();
  const isKnown = isFocused && policies !== null && residency !== null;

  useWhen(isKnown, () => {
    const bought = policies!.filter(
      ({ source, status }) => source === PolicySource.WARDELLA && !hasIssue(status),
    );
    const policy = getLatestPolicy({ policies: bought, tenantUuid: residency?.tenantUuid });
    if (policy?.number) setPolicy(policy.number, policy.startDate ?? '');
    else router.dismissTo('/renters-insurance/buy');
  });
  return <EdgeToEdgeLoading />;
}

function Confirmation({ policy }: { policy: PurchasedPolicy }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.confirmation' });
  const firstName = useBuyFlowValue('policyholder.firstName');
  return (
    <>
      <StepScreen currentStepName="confirmation">
        <BoughtPolicy policy={policy}>
          <View style={styles.centred}>
            <Icon name="shield-check-outline" size={48} color="success" />
            <Heading>{t('title')}</Heading>
          </View>
          <Text type="title-large" isCentred>
            {t('thank', { firstName })}
          </Text>
        </BoughtPolicy>
      </StepScreen>
      <ConfirmationFooter
        feedbackRoute="/renters-insurance/buy/standard/feedback"
        exitRoute={useExitRoute()}
      />
    </>
  );
}

type BoughtPolicyProps = {
  policy: PurchasedPolicy;
  /** Says that it is bought. */
  children: ReactNode;
  /** Below the policy. */
  warning?: ReactNode;
};

export function BoughtPolicy({ policy, children, warning }: BoughtPolicyProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.confirmation' });
  const startsOn = readDate(policy.effectiveDate);
  return (
    <>
      <Confetti />
      <View style={styles.content}>
        {children}
        <Text type="body-large" isCentred>
          {t('emailNotif')}
        </Text>
        <View style={styles.policy}>
          <View style={styles.centred}>
            <Label type="label-medium">{t('effectiveDate')}</Label>
            {startsOn && (
              <Text type="label-large">{numericDateFormatter(startsOn, 'MM/dd/yyyy')}</Text>
            )}
          </View>
          <View style={styles.centred}>
            <Label type="label-medium">{t('policyNumber')}</Label>
            <Text type="label-large">{policy.number}</Text>
          </View>
        </View>
        {warning}
      </View>
    </>
  );
}

type ConfirmationFooterProps = {
  feedbackRoute: `/renters-insurance/buy/${'standard' | 'single-step'}/feedback`;
  exitRoute: Href;
};

export function ConfirmationFooter({ feedbackRoute, exitRoute }: ConfirmationFooterProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.confirmation' });
  const { ref } = useLocalSearchParams<{ ref?: string }>();
  const router = useRouter();
  const leave = useCallback(() => router.dismissTo(exitRoute), [router, exitRoute]);
  // The back key leaves the purchase too: below lies an offer, and the resident has a policy now.
  useFocusEffect(() => onBackKey(leave), [leave]);
  return (
    <ButtonFooter type="stacked">
      <NavigationButton
        type="text"
        icon="star-outline"
        text={t('ratePurchaseExperience')}
        href={{ pathname: feedbackRoute, params: { ref } }}
      />
      <NavigationButton text={t('done')} onPress={leave} />
    </ButtonFooter>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { gap: theme.spacing.lg, paddingHorizontal: theme.spacing.md, paddingTop: 50 },
  centred: { alignItems: 'center', gap: theme.spacing.xs },
  policy: { flexDirection: 'row', justifyContent: 'space-evenly' },
}));
