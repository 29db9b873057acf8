import {
  AlertBanner,
  ButtonFooter,
  Card,
  Heading,
  ListItemGroup,
  ListItemV2,
  Skeleton,
  SkeletonText,
  Text,
} from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { done } from '../hub/task-status-icons';
import { iconOrSpinner } from '../opening-spinner';
import { useSignableDocuments } from './use-signable-documents';

/** The documents beside the lease. Each is signed in the portal, which leads back here. */
export function DocumentsIndex() {
  const { t } = useTranslation('onboarding', { keyPrefix: 'signDocumentsHome' });
  const { documents, isReadingAgain, ...signing } = useSignableDocuments();
  const signed = documents?.filter(({ isSigned }) => isSigned).length;
  return (
    <Page
      isModal
      header={{ title: t('title'), dismissType: 'icon' }}
      hideFeedbackFab
      containerStyle={pageStyles.light}
      StickyFooterComponent={signed ? <Footer isDone={signed === documents?.length} /> : undefined}
      testID="onboarding-sign-documents-home-screen"
    >
      <Page.ContextScrollView contentContainerStyle={styles.content}>
        {documents && !isReadingAgain ? (
          <OnboardingDocuments documents={documents} {...signing} />
        ) : (
          <DocumentsSkeleton />
        )}
      </Page.ContextScrollView>
    </Page>
  );
}

const toSign = { trailingElement: 'chevron-right' } as const;

type Signing = ReturnType<typeof useSignableDocuments>;
type OnboardingDocumentsProps = Omit<Signing, 'isReadingAgain'> & {
  documents: NonNullable<Signing['documents']>;
};

function OnboardingDocuments({
  documents,
  isOneCanceled,
  open,
  opening,
}: OnboardingDocumentsProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'signDocumentsHome' });
  return (
    <>
      <View style={styles.titles}>
        <Heading>{t('pageTitle')}</Heading>
        <Text type="body-large" color="onSurfaceVariant">
          {t('subtitle')}
        </Text>
      </View>
      {(isOneCanceled || documents.length === 0) && (
        <AlertBanner intent="warning" text={t('documentCanceledWarning')} />
      )}
      <Card padding="none">
        <ListItemGroup>
          {documents.map(({ id, name, isSigned }) => (
            <ListItemV2
              key={id}
              role="button"
              title={name}
              {...iconOrSpinner(isSigned ? done : toSign, id === opening)}
              maxFontSizeMultiplier={1.5}
              trackingId={`onboarding-document-item-${id}`}
              onPress={() => open(id)}
            />
          ))}
        </ListItemGroup>
      </Card>
    </>
  );
}

const DocumentsSkeleton = () => (
  <>
    <View style={styles.titles}>
      <SkeletonText type="headline" size="small" />
      <SkeletonText size="large" />
    </View>
    <Skeleton style={styles.listSkeleton} testID="skeleton-document-list" />
  </>
);

function Footer({ isDone }: { isDone: boolean }) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'signDocumentsHome.doneButton' });
  const router = useRouter();
  return (
    <ButtonFooter type="stacked">
      <ButtonFooter.Button
        text={isDone ? t('done') : t('incomplete')}
        trackingId="onboarding-documents-save-button"
        onPress={() => (router.canGoBack() ? router.back() : router.dismissTo('/onboarding'))}
      />
    </ButtonFooter>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { gap: theme.spacing.lg },
  titles: { gap: theme.spacing.xs },
  listSkeleton: { height: 113, borderRadius: theme.shape.corner.md },
}));
