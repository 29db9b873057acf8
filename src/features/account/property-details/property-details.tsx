import { Card, Text } from 'design-system';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { streetAddress } from '@/shared/localization/address-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import { useRefreshRegistry } from '@/shared/page/use-refresh-registry';
import { useFetchResidency, type Residency } from '@/shared/residency/use-residency';
import { MailingAddressListItem } from './address/mailing-address-list-item';
import { EmergencyContactListItem } from './emergency-contact/emergency-contact-list-item';
import { PhoneNumberListItem } from './phone-number/phone-number-list-item';
import type { EditFlags } from './use-edit-flags';
import { VehicleListItem } from './vehicles/vehicle-list-item';

type PropertyDetailsProps = {
  residency: Residency;
  multipleResidencies: boolean;
  editing: EditFlags;
};

/** What the property manager knows of the resident in one home. */
export function PropertyDetails({
  residency: listed,
  multipleResidencies,
  editing,
}: PropertyDetailsProps) {
  const formatStreet = useFormatter(streetAddress);
  const answer = useFetchResidency(listed.id);
  const residency = answer.residency ?? listed;
  const { id: residencyId, unitAddress: unit } = residency;
  // The phone number comes along.
  useRefreshRegistry({
    id: `property-details-address-${residencyId}`,
    fetching: answer.isAsking,
    queryExecute: answer.reexecute,
  });
  return (
    <View style={styles.block}>
      {multipleResidencies && unit?.__typename === 'Address' && (
        <Text type="title-medium" testID="unit-address">
          {formatStreet(unit)}
        </Text>
      )}
      <MailingAddressListItem {...{ residency, editing }} />
      <Card padding="none">
        <PhoneNumberListItem {...{ residency, editing }} />
        <VehicleListItem {...{ residencyId, editing }} />
        <EmergencyContactListItem {...{ residencyId, editing }} />
      </Card>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({ block: { gap: theme.spacing.sm } }));
