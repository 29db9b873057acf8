import { useCanGoBack, useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View, type ViewProps } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Divider, Icon, IconButton, PressableSurface, Text, withTracking } from 'design-system';
import { streetAddress } from '@/shared/localization/address-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { AuthContext } from '@/shared/session/auth-context';
import { currentUnitSelector } from '@/shared/session/selectors';
import { useCombinedUnits } from '@/shared/session/session-hooks';
import { UnitSelectorDialog } from '@/shared/session/unit-selector-dialog';

const TrackedAddress = withTracking(PressableSurface, { componentName: 'UnitSelector' });

export type UnitSelectorProps = ViewProps & {
  maxFontSizeMultiplier?: number;
  /** Only where the router can go back. */
  showCloseButton?: boolean;
  /** Left out, the close button goes back. */
  onClose?: () => void;
};

/** Says which home the portal below is about, and opens the choice among several. */
export function UnitSelector({
  style,
  maxFontSizeMultiplier,
  showCloseButton = false,
  onClose,
  ...viewProps
}: UnitSelectorProps) {
  const { t } = useTranslation('common');
  const router = useRouter();
  const canGoBack = useCanGoBack();
  const formatStreet = useFormatter(streetAddress);
  const unit = AuthContext.useSelector(currentUnitSelector);
  const hasChoice = useCombinedUnits().length > 1;

  const street = formatStreet(unit?.address ?? {}, false);
  const address = (onPress?: () => void) => (
    <TrackedAddress
      trackingId="toggle-residesk-unit-selector"
      aria-label={hasChoice ? `${street}, ${t('unitSelector.selectUnit')}` : street}
      isDisabled={!hasChoice}
      layerColor="onSurface"
      onPress={onPress}
      style={styles.address}
    >
      <Icon name="map-marker" color="onSurface" />
      <Text
        type="title-medium"
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        style={styles.street}
      >
        {street}
      </Text>
      {hasChoice && <Icon name="menu-down" />}
    </TrackedAddress>
  );
  return (
    <>
      <View {...viewProps} style={[styles.row, style]}>
        {hasChoice ? <UnitSelectorDialog trigger={({ onPress }) => address(onPress)} /> : address()}
        {showCloseButton && canGoBack && (
          <IconButton
            icon="close"
            aria-label={t('close')}
            trackingId="webview-close-button"
            onPress={() => (onClose ? onClose() : router.back())}
          />
        )}
      </View>
      <Divider type="middle-inset" />
    </>
  );
}

const height = 48;

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', height },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height,
    gap: theme.spacing.xxs,
    paddingHorizontal: theme.spacing.md,
  },
  street: { flexShrink: 1 },
}));
