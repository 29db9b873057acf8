import type { ReactNode } from 'react';
import { Page, type PageProps } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { EdgeToEdgeLoading, EdgeToEdgePage } from './controls/edge-to-edge-page';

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

/** Stands until it is known what to show or where to lead. */
export const LoadingInsurancePage = () => (
  <EdgeToEdgePage header={{ title: '', dismissType: 'icon' }}>
    <EdgeToEdgeLoading />
  </EdgeToEdgePage>
);
