import type { ReactNode } from 'react';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { Page, type PageProps } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';

type InsurancePageProps = Pick<PageProps<never>, 'testID' | 'StickyFooterComponent'> & {
  title: string;
  HeaderRight?: ReactNode;
  children: ReactNode;
};

/** The frame of the task's first screens. */
export const InsurancePage = ({ title, HeaderRight, ...page }: InsurancePageProps) => (
  <Page
    isModal
    header={{ title, dismissType: 'icon', HeaderRight }}
    hideFeedbackFab
    containerStyle={pageStyles.light}
    {...page}
  />
);

/** Stands until it is known where to lead. The page that follows waits in the same way. */
export const LoadingInsurancePage = () => (
  <InsurancePage title="">
    <LoadingSpinner />
  </InsurancePage>
);
