import { ButtonFooter, Heading, Icon, Text } from 'design-system';
import { useLocalSearchParams, useRouter, type Href } from 'expo-router';
import { useCallback, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { numericDateFormatter } from '@/shared/localization/date-formatters';
import { readDate } from '@/shared/localization/read-date';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { onBackKey } from '@/shared/platform/back-key';
import { Confetti } from '../../../coverage/controls/confetti';
import { Label } from '../../../coverage/controls/label';
import { NavigationButton } from '../../../coverage/controls/navigation-button';
import { useBuyFlowValue } from '../../flow/buy-flow-form';
import { usePurchasedPolicyStore, type PurchasedPolicy } from '../../purchased-policy-store';
import { StepScreen } from '../step-screen';
import { useExitRoute } from '../use-exit-route';

/** The policy is bought. */
export function ConfirmationRoute() {
  const policy = usePurchasedPolicyStore((state) => state.policy);
  return policy ? <Confirmation policy={policy} /> : <NothingBought />;
}

/** Without a policy there is nothing to confirm, as after following a link: the purchase opens. */
export const NothingBought = () => <DismissTo href="/renters-insurance/buy" />;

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
