import { Image } from 'expo-image';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useContentUrl } from '@/shared/session/use-content-url';

/** The cards that the carrier takes. */
export const CreditCardLogos = () => (
  <View style={styles.row}>
    {['mastercard', 'visa', 'discover', 'amex'].map((brand) => (
      <Logo key={brand} brand={brand} />
    ))}
  </View>
);

const Logo = ({ brand }: { brand: string }) => (
  <Image
    accessible
    accessibilityLabel={`${brand}-logo`}
    source={useContentUrl(`/public/images/renters_insurance/credit_card_logos/${brand}.png`)}
    style={logo}
  />
);

/** A plain record: the picture doesn't know style sheets. */
const logo = { width: 34.45, height: 21 };

const styles = StyleSheet.create((theme) => ({
  row: { flexDirection: 'row', gap: theme.spacing.xs },
}));
