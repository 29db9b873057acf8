import { ListItemV2, Skeleton, type ColorRole, type IconName, type SlotProps } from 'design-system';
import type { ComponentProps, ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { StyleSheet } from 'react-native-unistyles';
import { iconOrSpinner } from '../opening-spinner';
import { SignLeaseIcon } from './task-icons';

type OnboardingHubCardProps = Pick<ComponentProps<typeof ListItemV2>, 'ref' | 'onPress'> & {
  title: string;
  /** "onboarding-hub-card-" and the task's name. */
  trackingId: string;
  /** How far the task has come, in words. */
  status?: string;
  Icon: ComponentType<SvgProps>;
  /** How far it has come, at one glance. */
  trailingElement?: IconName;
  trailingIconColor?: ColorRole;
  disabled?: boolean;
  /** Its press is being carried out. */
  isOpening?: boolean;
};

/** The frame of every task's card. A link around it presses it. */
export const OnboardingHubCard = ({
  status,
  Icon,
  trailingElement,
  trailingIconColor,
  disabled,
  isOpening = false,
  onPress,
  ...row
}: OnboardingHubCardProps) => (
  <ListItemV2
    {...row}
    role={onPress ? 'button' : undefined}
    layoutVariant="stacked-multi-line"
    titleWeight="regular"
    titleColor={disabled ? 'onSurfaceVariant' : undefined}
    body={status}
    leadingElement={({ style }: SlotProps) => (
      <View style={[style, disabled && styles.faded]}>
        <Icon width={40} height={40} />
      </View>
    )}
    stateLayerColor="containerHigh"
    maxFontSizeMultiplier={1.5}
    {...iconOrSpinner({ trailingElement, trailingIconColor }, isOpening)}
    isDisabled={disabled || isOpening}
    onPress={onPress}
    style={styles.card}
  />
);

/** As high as the card that takes its place. */
export const OnboardingHubCardSkeleton = () => <Skeleton style={styles.skeleton} />;

/** Stands for the lease until the property manager offers one. */
export function DisabledLeaseStep() {
  const { t } = useTranslation('onboarding', {
    keyPrefix: 'onboardingHubCard.DisabledLeaseAgreement',
  });
  return (
    <OnboardingHubCard
      title={t('title')}
      status={t('status')}
      trackingId="onboarding-hub-card-DisabledLeaseAgreement"
      Icon={SignLeaseIcon}
      disabled
    />
  );
}

const minHeight = 104;

const styles = StyleSheet.create((theme) => ({
  card: {
    minHeight,
    borderWidth: 1,
    borderColor: theme.colors.containerLow,
    borderRadius: theme.shape.corner.md,
    backgroundColor: theme.colors.containerLowest,
    // The words say why there is nothing to press: they stay readable.
    opacity: 1,
  },
  faded: { opacity: theme.state.disabled.defaultOpacity },
  skeleton: { height: minHeight, borderRadius: theme.shape.corner.md },
}));
