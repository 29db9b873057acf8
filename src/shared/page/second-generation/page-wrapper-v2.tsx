import { StyleSheet } from 'react-native';
import { PageWrapper, type PageWrapperProps } from '../page-wrapper';

/** The container of a page. Its body has the room at the edges, in a modal page too. */
export const PageWrapperV2 = ({ isModal = false, style, ...viewProps }: PageWrapperProps) => (
  <PageWrapper {...viewProps} style={[isModal && styles.modal, style]} />
);

const styles = StyleSheet.create({ modal: { flexGrow: 1 } });
