import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Page } from '@/shared/page/page';

type MoveOutPageProps = { footer?: ReactNode; children: ReactNode };

/** The frame of the request, with its steps or before them. */
export function MoveOutPage({ footer, children }: MoveOutPageProps) {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut' });
  const { t: tCommon } = useTranslation('common');
  return (
    <Page
      isModal
      hideFeedbackFab
      testID="move-out-new-request"
      header={{ title: t('title'), dismissType: 'icon', dismissText: tCommon('close') }}
      StickyFooterComponent={footer}
    >
      {children}
    </Page>
  );
}
