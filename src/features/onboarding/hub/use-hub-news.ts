import { useState } from 'react';
import { useReturnParameter } from '../use-return-parameter';
import { useLeaseCheck } from './use-lease-check';

/**
 * What the hub has to tell beside its tasks: how things went that were done elsewhere, and what its cards
 * couldn't do. It lives with the hub, so another home never hears of it.
 */
export function useHubNews(refresh: () => Promise<unknown>) {
  const [isLeaseCanceled, setIsLeaseCanceled] = useState(false);
  const [isCallScheduled, setIsCallScheduled] = useState(false);
  const [areBenefitsConfirmed, setAreBenefitsConfirmed] = useState(false);
  const [failures, setFailures] = useState<{ [task: string]: boolean }>({});
  const setFailure = (task: string, hasFailed: boolean) =>
    setFailures((all) => (all[task] === hasFailed ? all : { ...all, [task]: hasFailed }));

  const { checkLease, isCheckingLease } = useLeaseCheck((result) => {
    if (result.success) return;
    const hasFailed = result.reason === 'error' || result.reason === 'timeout';
    if (hasFailed) setFailure('ResidentBenefitPackage', true);
    else setAreBenefitsConfirmed(true);
  });

  useReturnParameter('refetchData', () => void refresh());
  useReturnParameter('leaseCanceled', () => {
    setIsLeaseCanceled(true);
    void refresh();
  });
  useReturnParameter('isConfirmed', checkLease);
  useReturnParameter('utilityConciergeCallScheduled', () => setIsCallScheduled(true));

  return {
    banners: {
      leaseCanceledWarning: isLeaseCanceled,
      rbpErrorMessage: failures.ResidentBenefitPackage,
      securityDepositErrorMessage: failures.SecurityDeposit,
    },
    snackbars: {
      rbpConfirmedSnackbar: {
        visible: areBenefitsConfirmed,
        onDismiss: () => setAreBenefitsConfirmed(false),
      },
      utilityConciergeCallScheduledSnackbar: {
        visible: isCallScheduled,
        onDismiss: () => setIsCallScheduled(false),
      },
    },
    setFailure,
    checkLease,
    isCheckingLease,
  };
}
