import { Card, Icon, SheetManager, Text, TextLink } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { BestEggFlexRentLogo } from './artwork';
import { BestEggUnavailableSheetName } from './sheets';

/** For residents whose property has left the lender: what they still owe there stays theirs. */
export function BesteggUnavailableCard() {
  const { t } = useTranslation('payments', { keyPrefix: 'besteggUnavailableCard' });
  return (
    <Card contentBodyStyle={styles.card}>
      <View style={styles.icon}>
        <Icon name="alert-outline" size={24} color="warningText" />
      </View>
      <View style={styles.words}>
        <BestEggFlexRentLogo />
        <Text type="body-medium">
          {`${t('serviceNotAvailable')} `}
          <TextLink
            type="body-medium"
            trackingId="bestegg-unavailable-learn-more"
            onPress={() => void SheetManager.show(BestEggUnavailableSheetName, { payload: {} })}
          >
            {t('learnMore')}
          </TextLink>
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create((theme) => ({
  card: { flexDirection: 'row', gap: theme.spacing.md },
  icon: {
    alignSelf: 'flex-start',
    padding: theme.spacing.xs,
    borderRadius: theme.shape.corner.full,
    backgroundColor: theme.colors.warningContainer,
  },
  words: { flex: 1, gap: theme.spacing.xs },
}));
