import { ButtonFooter } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StillChecking } from '@/shared/outbox/still-checking';
import { NavigationButton } from '../../coverage/controls/navigation-button';

type PurchaseButtonProps = {
  isVerifyingCard: boolean;
  isPurchasing: boolean;
  isInDoubt: boolean;
  isDisabled: boolean;
  handleSubmit: () => void;
  /** Only of a "button": the wizard's has its own. */
  trackingId?: string;
  variant?: 'navigation' | 'button';
};

export function PurchaseButton({
  isVerifyingCard,
  isPurchasing,
  isInDoubt,
  isDisabled,
  handleSubmit,
  trackingId,
  variant = 'navigation',
}: PurchaseButtonProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  const waiting = isPurchasing ? 'purchasing' : 'navigationNextButton';
  const button = {
    text: t(isVerifyingCard ? 'verifyingCard' : waiting),
    icon: isVerifyingCard ? undefined : ('lock' as const),
    isDisabled,
    onPress: handleSubmit,
  };
  return (
    <StillChecking isInDoubt={isInDoubt}>
      {variant === 'navigation' ? (
        <NavigationButton {...button} />
      ) : (
        <ButtonFooter.Button {...button} trackingId={trackingId} />
      )}
    </StillChecking>
  );
}
