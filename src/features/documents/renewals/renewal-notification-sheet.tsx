import { ActionSheet, Button, Heading, Text, type SheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useResidencyId } from '@/shared/session/session-hooks';
import { noteDismissal } from './dismissal';
import { getEarliestRespondByDate, longDay } from './offer-rules';
import type { RenewalNotificationSheetName } from './sheets';
import { SignedDocumentImage } from './signed-document-image';

/** Tells of the offers. Once the resident has closed it, it doesn't come back: the home page leads to them. */
export function RenewalNotificationSheet({
  payload: { renewalDocuments },
  hide,
}: SheetProps<typeof RenewalNotificationSheetName>) {
  const { t } = useTranslation('documents', { keyPrefix: 'renewals' });
  const residencyId = useResidencyId();
  const respondByDate = getEarliestRespondByDate(renewalDocuments);

  // Only what the resident does counts: a link, or another home, also takes the sheet away.
  const note = () => noteDismissal(residencyId);
  const close = (wish?: 'view') => {
    note();
    void hide(wish);
  };

  return (
    <ActionSheet aria-label={t('offerIsReady')} onDismiss={note} testID="renewal-notification">
      <View style={styles.content}>
        <SignedDocumentImage />
        <Heading type="title-large" isCentred>
          {t('offerIsReady')}
        </Heading>
        {respondByDate && (
          <Text type="body-medium" color="onSurfaceVariant" isCentred>
            {t('respondBy', { respondByDate, formatParams: { respondByDate: longDay } })}
          </Text>
        )}
      </View>
      <Button text={t('viewOffer')} trackingId="view-renewal-offer" onPress={() => close('view')} />
      <Button
        type="text"
        text={t('reviewLater')}
        trackingId="review-renewal-offer-later"
        onPress={() => close()}
      />
    </ActionSheet>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { alignItems: 'center', gap: theme.spacing.xs },
}));
