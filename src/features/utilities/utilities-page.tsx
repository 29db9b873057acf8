import { useTranslation } from 'react-i18next';
import { Page, type PageProps } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';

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
      containerStyle={pageStyles.light}
      {...page}
    />
  );
}
