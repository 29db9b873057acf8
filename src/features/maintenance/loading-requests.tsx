import { StyleSheet } from 'react-native-unistyles';
import { LoadingSpinner } from '@/shared/page/loading-spinner';

/** In place of requests until they are known, on the page's own colour: it doesn't jump when they come. */
export const LoadingRequests = () => <LoadingSpinner style={styles.spinner} />;

const styles = StyleSheet.create((theme) => ({
  spinner: { backgroundColor: theme.colors.surface },
}));
