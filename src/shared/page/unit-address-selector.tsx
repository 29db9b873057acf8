import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Icon, PressableSurface, Text, withTracking } from 'design-system';
import { streetAddress } from '@/shared/localization/address-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useResidency } from '@/shared/residency/use-residency';
import { AuthContext } from '@/shared/session/auth-context';
import { currentUnitSelector } from '@/shared/session/selectors';
import { useCombinedUnits } from '@/shared/session/session-hooks';
import { UnitSelectorDialog } from '@/shared/session/unit-selector-dialog';

const TrackedRow = withTracking(PressableSurface, { componentName: 'UnitAddressSelector' });

type UnitAddressSelectorProps = {
  style?: StyleProp<ViewStyle>;
  maxFontSizeMultiplier?: number;
};

/** The selected home's address; for a resident with several homes it opens the choice among them. */
export function UnitAddressSelector({ style, maxFontSizeMultiplier }: UnitAddressSelectorProps) {
  const { t } = useTranslation('common', { keyPrefix: 'unitSelector' });
  const formatStreet = useFormatter(streetAddress);
  const { residency } = useResidency({ orThrow: false });
  const home = AuthContext.useSelector(currentUnitSelector);
  const hasChoice = useCombinedUnits().length > 1;

  // The session knows it at once, and when the request is lost.
  const unitAddress = residency ? residency.unitAddress : home?.address;
  const address = unitAddress && 'address1' in unitAddress ? formatStreet(unitAddress, false) : '';
  const row = (onPress?: () => void) => (
    <TrackedRow
      trackingId="toggle-hearthlane-unit-selector"
      aria-label={hasChoice ? `${address}, ${t('selectUnit')}` : address}
      isDisabled={!hasChoice}
      layerColor="onSurface"
      onPress={onPress}
      style={[styles.row, style]}
    >
      <Text
        type="title-medium"
        // On one line, the flat's number would be cut off.
        numberOfLines={2}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        style={styles.address}
      >
        {address}
      </Text>
      {hasChoice && <Icon name="menu-down" />}
    </TrackedRow>
  );
  return hasChoice ? <UnitSelectorDialog trigger={({ onPress }) => row(onPress)} /> : row();
}

const styles = StyleSheet.create((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    gap: theme.spacing.xxs,
    paddingVertical: theme.spacing.xs,
    borderRadius: theme.shape.corner.sm,
  },
  address: { flexShrink: 1 },
}));
