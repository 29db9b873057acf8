import { Page, type PageProps } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';

type EdgeToEdgePageProps = Omit<PageProps<never>, 'isModal' | 'hideFeedbackFab' | 'containerStyle'>;

/** A page without padding, for a picture or a line that reaches from edge to edge. */
export const EdgeToEdgePage = (props: EdgeToEdgePageProps) => (
  <Page isModal hideFeedbackFab containerStyle={pageStyles.edgeToEdge} {...props} />
);
