/*
 * Warns that the household isn't fully covered and offers a "why" button. It decides nothing
 * itself: whoever renders it has already found that somebody lacks cover. The button hands the
 * whole coverage on as the payload of the occupancy sheet, which picks its texts from it.
 */
import { SheetManager, Text, UntrackedListItemV2 } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { PressableButton } from '../controls/pressable-button';
import type { OccupancyCoverage } from '../use-occupancy-coverage';
import { OccupancyCoverageActionSheetName } from './sheets';

/** A policy is accepted, but somebody else on the lease has none yet. */
export function NotFullyCoveredAlert({ coverage }: { coverage: OccupancyCoverage }) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'tpi.scanResult.notFullyCoveredWarning',
  });
  return (
    <UntrackedListItemV2
      layoutVariant="stacked-single-line"
      leadingElement="alert-circle"
      leadingIconColor="errorText"
      body={t('description')}
      bodyColor="onSurface"
      bodyNumberOfLines={0}
      borderWidth={1}
      borderColor="warning"
      trailingElement={() => (
        <PressableButton
          onPress={() =>
            void SheetManager.show(OccupancyCoverageActionSheetName, { payload: coverage })
          }
          style={styles.why}
        >
          <Text type="label-small" color="primaryText">
            {t('why')}
          </Text>
        </PressableButton>
      )}
      style={styles.alert}
    />
  );
}

/**
 * The label is small, so the minimum size of 48 by 48 keeps the button easy to hit, and the
 * centring holds the words in the middle of that area.
 */
const styles = StyleSheet.create((theme) => ({
  alert: { alignSelf: 'stretch', borderRadius: theme.shape.corner.sm },
  why: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
}));
