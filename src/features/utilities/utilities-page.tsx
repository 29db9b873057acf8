import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Page, type PageProps } from '@/shared/page/page';

type UtilitiesPageProps = Pick<
  PageProps<never>,
  'StickyFooterComponent' | 'children' | 'testID'
> & {
  header?: Partial<PageProps<never>['header']>;
};

/** The frame of the task's screens. Unless told otherwise, closing one leads back to the hub. */
export function UtilitiesPage({ header, ...page }: UtilitiesPageProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  return (
    <Page
      isModal
      hideFeedbackFab
      header={{
        title: t('title'),
        dismissType: 'icon',
        dismissText: t('help.close'),
        forceDismissRoute: '/onboarding',
        ...header,
      }}
      containerStyle={styles.page}
      {...page}
    />
  );
}

const styles = StyleSheet.create((theme) => ({
  page: { backgroundColor: theme.colors.containerLowest },
}));
