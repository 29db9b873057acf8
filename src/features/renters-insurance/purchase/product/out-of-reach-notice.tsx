import { Snackbar } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useBuyFlowStore } from '../buy-flow-store';
import { usePurchasedPolicyStore } from '../purchased-policy-store';

/**
 * Says why there are no prices now, on the screens that ask for them, again and again by themselves. It lies
 * over the page, which keeps its place and all that was typed.
 */
export function OutOfReachNotice() {
  const { t } = useTranslation('common');
  const isOutOfReach = useBuyFlowStore((state) => state.isOutOfReach);
  // On the confirmation, it would read as if nothing had been bought.
  const isBought = usePurchasedPolicyStore((state) => state.policy !== null);
  return (
    <Snackbar
      visible={isOutOfReach && !isBought}
      text={t('checkConnection')}
      wrapperStyle={styles.atTop}
    />
  );
}

const styles = StyleSheet.create({ atTop: { top: 0, bottom: 'auto' } });
