import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebPageProps = {
  /** Of a page in the network, or of a file that ships with the app. */
  address: string;
  /** Names the page's frame in a browser; on a phone the page speaks for itself. */
  title: string;
};

/** A web page that fills its place in the app. One of the app's own files never leads out of them. */
export const WebPage = ({ address }: WebPageProps) => (
  <WebView
    source={{ uri: address }}
    // The screen's colour shows until the page has one.
    style={styles.page}
    {...(address.startsWith('file:') && {
      allowFileAccess: true,
      allowingReadAccessToURL: address,
      originWhitelist: ['file://*'],
    })}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
