import { Snackbar } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';
import { useBuyFlowStore, type BuyFlowState } from '../buy-flow-store';
import { useIsBought } from '../flow/use-is-bought';

/** The insurer may take some seconds for a price. */
const SLOW_PRICE_MS = 10_000;

/**
 * Says why there are no prices now, on the screens that ask for them, again and again by themselves. It lies
 * over the page, which keeps its place and all that was typed.
 */
export function OutOfReachNotice() {
  const { t } = useTranslation('common');
  const isOutOfReach = useBuyFlowStore((state) => state.isOutOfReach);
  const isSlow = useIsLasting(useBuyFlowStore(isAskedAgain), SLOW_PRICE_MS);
  // There, it would read as if nothing had been bought.
  const isBought = useIsBought();
  return (
    <Snackbar
      visible={(isOutOfReach || isSlow) && !isBought}
      text={t('checkConnection')}
      wrapperStyle={styles.atTop}
    />
  );
}

/** There have been prices, and the server has yet to say the next ones. */
function isAskedAgain(state: BuyFlowState) {
  const isAnswered = state.quotes.length > 0 || state.quoteProblem !== undefined;
  const isAsked = state.quotesVariables !== undefined && !isAnswered;
  return state.hasHadQuotes && (state.isOfferOutdated || isAsked);
}

const styles = StyleSheet.create({ atTop: { top: 0, bottom: 'auto' } });
