import { Snackbar } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useBuyFlowStore } from '../buy-flow-store';

/** Says why there are no prices now. It lies over the page, which keeps its place and all that was typed. */
export function OutOfReachNotice() {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'components.addressSuggestionDialog',
  });
  const isOutOfReach = useBuyFlowStore((state) => state.isOutOfReach);
  return <Snackbar visible={isOutOfReach} text={t('tryAgain')} wrapperStyle={styles.atTop} />;
}

const styles = StyleSheet.create({ atTop: { top: 0, bottom: 'auto' } });
