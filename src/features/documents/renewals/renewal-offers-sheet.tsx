import {
  ActionSheet,
  Card,
  Divider,
  Heading,
  IconButton,
  ListItemGroup,
  ListItemV2,
  Text,
  type SheetProps,
} from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { buildRenewalDocumentListItems, getEarliestRespondByDate, longDay } from './offer-rules';
import type { RenewalOffersSheetName } from './sheets';
import { useSigningPage } from './use-signing-page';

/** The offers to choose from. Each is signed on a page of its own. */
export function RenewalOffersSheet({
  payload: { renewalDocuments },
  hide,
}: SheetProps<typeof RenewalOffersSheetName>) {
  const { t } = useTranslation('documents', { keyPrefix: 'renewals' });
  const openSigningPage = useSigningPage(renewalDocuments, () => void hide('signed'));
  const offers = buildRenewalDocumentListItems(t, renewalDocuments);
  const allowsNotice = renewalDocuments.some(({ allowNotice }) => allowNotice);
  const respondByDate = getEarliestRespondByDate(renewalDocuments);
  const request = respondByDate
    ? t(allowsNotice ? 'signOfferWithDateAndMoveOut' : 'signOfferWithDate', {
        respondByDate,
        formatParams: { respondByDate: longDay },
      })
    : t(allowsNotice ? 'signOfferWithMoveOut' : 'signOffer');

  return (
    <ActionSheet
      aria-label={t('offersTitle')}
      isTall
      header={<RenewalOffersSheetHeader onClose={() => void hide()} />}
      contentContainerStyle={styles.content}
      testID="renewal-offers"
    >
      <Text type="title-large">{request}</Text>
      {offers.length > 0 && (
        <Card padding="none">
          <ListItemGroup>
            {offers.map(({ id, title, subtitle, documentUrl }) => (
              <ListItemV2
                key={id}
                role="button"
                title={title}
                body={subtitle}
                trailingElement="chevron-right"
                trackingId={`renewal-offer-${id}`}
                onPress={() => openSigningPage(documentUrl)}
              />
            ))}
          </ListItemGroup>
        </Card>
      )}
      {allowsNotice && (
        <Card padding="none">
          <ListItemV2
            role="button"
            title={t('requestMoveOut')}
            titleColor="errorText"
            trailingElement="chevron-right"
            trackingId="request-move-out"
            onPress={() => void hide('move out')}
          />
        </Card>
      )}
    </ActionSheet>
  );
}

function RenewalOffersSheetHeader({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation('documents', { keyPrefix: 'renewals' });
  return (
    <>
      <View style={styles.header}>
        <IconButton
          icon="close"
          aria-label={t('closeRenewalOffersAria')}
          trackingId="renewal-offers-close-icon"
          onPress={onClose}
        />
        <Heading type="title-medium" style={styles.title}>
          {t('offersTitle')}
        </Heading>
        <View style={styles.balance} />
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    // The cross stands over the beginning of the texts: its button has room around it.
    paddingHorizontal: theme.spacing.xxs,
    paddingBottom: theme.spacing.md,
  },
  title: { flex: 1, textAlign: 'center' },
  // As wide as the button, so that the title is in the middle.
  balance: { width: 48 },
  content: { paddingTop: theme.spacing.md },
}));
