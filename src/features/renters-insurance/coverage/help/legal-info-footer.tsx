/*
 * Shows the agency's trademark line with a link that opens the licence sheet. The sheet is opened
 * by id and gets no payload: it reads the licence text itself.
 */
import { SheetManager, Text, TextLink } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useLicenseInfo } from '../use-license-info';
import { LicenseInfoActionSheetName } from './sheets';

type LegalInfoFooterProps = {
  containerStyle?: StyleProp<ViewStyle>;
  /** At the bottom of the page, however little stands above. */
  floatBottom?: boolean;
};

/** Who sells the insurance, and by what licence. */
export function LegalInfoFooter({ containerStyle, floatBottom }: LegalInfoFooterProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.legalInfoFooter' });
  // The result isn't used here; LicenseInfoActionSheet calls the same hook for the text it shows.
  useLicenseInfo();
  return (
    <View style={[floatBottom && styles.atBottom, containerStyle]}>
      <Text type="body-small" color="onSurfaceVariant" isCentred>
        {t('trademark')} -{' '}
        <TextLink
          type="body-small"
          trackingId="ri-open-license-info-sheet-link"
          onPress={() => void SheetManager.show(LicenseInfoActionSheetName)}
        >
          {t('licenseInfo')}
        </TextLink>
      </Text>
    </View>
  );
}

/**
 * The automatic top margin takes up the free height of the parent, so it only moves the footer if
 * the parent is taller than its content. `containerStyle` comes later in the style list and can
 * override both margins.
 */
const styles = StyleSheet.create((theme) => ({
  atBottom: { marginTop: 'auto', marginBottom: theme.spacing.md },
}));
