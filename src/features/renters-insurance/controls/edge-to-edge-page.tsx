import { Page, type PageProps } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';

type EdgeToEdgePageProps = Omit<PageProps<never>, 'isModal' | 'hideFeedbackFab' | 'containerStyle'>;

/** A page without room at its edges: what lies in it, as a rule or a picture, may reach from one to the other. */
export const EdgeToEdgePage = (props: EdgeToEdgePageProps) => (
  <Page isModal hideFeedbackFab containerStyle={pageStyles.edgeToEdge} {...props} />
);
