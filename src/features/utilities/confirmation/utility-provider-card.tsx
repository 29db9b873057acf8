import { Card, ListItemV2, Text, TextLink, type IconName } from 'design-system';
import { StyleSheet } from 'react-native-unistyles';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { openByPhone } from '@/shared/platform/outgoing-links';
import type { UtilityProvider } from '../documents';

type UtilityProviderCardProps = {
  name: string;
  phone: UtilityProvider['phoneNumber'];
  url: UtilityProvider['websiteUrl'];
};

/** Who provides the utility, and how to reach them. */
export function UtilityProviderCard({ name, phone, url }: UtilityProviderCardProps) {
  const { openUrl } = useOpenUrl();
  if (!name.trim()) return null;
  return (
    <Card contentBodyStyle={styles.content}>
      <Text type="body-large" weight="bold" style={styles.name}>
        {name}
      </Text>
      {phone && (
        <Way
          icon="phone-in-talk"
          text={phone.number}
          trackingId="utility-provider-phone"
          // Not every device can call.
          onPress={() => void openByPhone(`tel:${phone.number}`).catch(() => {})}
        />
      )}
      {url && (
        <Way
          icon="web"
          text={url}
          trackingId="utility-provider-website"
          onPress={() => openUrl(addressOf(url))}
        />
      )}
    </Card>
  );
}

/** Providers' sites are named without a scheme, as on paper. */
const addressOf = (url: string) => `https://${url.trim().replace(/^[a-z][a-z\d+.-]*:\/\//i, '')}`;

type WayProps = { icon: IconName; text: string; trackingId: string; onPress: () => void };

/** One link, whose text and whose row are counted apart. */
const Way = ({ icon, text, trackingId, onPress }: WayProps) => (
  <ListItemV2
    role="link"
    leadingElement={icon}
    title={
      <TextLink
        role="presentation"
        tabIndex={-1}
        type="body-large"
        trackingId={`${trackingId}-link`}
        onPress={onPress}
      >
        {text}
      </TextLink>
    }
    trackingId={`${trackingId}-list-item`}
    onPress={onPress}
    style={styles.way}
  />
);

const styles = StyleSheet.create((theme) => ({
  content: { padding: 0, paddingVertical: theme.spacing.sm },
  name: { paddingHorizontal: theme.spacing.md },
  way: { minHeight: 48 },
}));
