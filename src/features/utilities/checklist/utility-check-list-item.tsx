import { Icon, ListItemV2, type SlotProps } from 'design-system';
import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { UtilityProvider } from '../documents';
import { useUtilityTitle } from '../use-utility-title';
import { UtilityIcon } from '../utility-icon';
import { segmentOf } from '../utility-kinds';

/** One utility. A confirmed one can be opened and saved again. */
export function UtilityCheckListItem({ provider }: { provider: UtilityProvider }) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const titleOf = useUtilityTitle();
  const { utilityType, companyName, residentSubmission } = provider;
  const segment = segmentOf(utilityType);
  const check = ({ style: slot }: SlotProps) => (
    <View role="img" aria-label={t('doneButton.done')} style={slot}>
      <Icon name="check" color="success" />
    </View>
  );
  return (
    <View role="listitem">
      <Link
        href={{ pathname: '/onboarding/utilities/[utilityType]', params: { utilityType: segment } }}
        asChild
      >
        <ListItemV2
          title={titleOf(utilityType)}
          body={companyName}
          leadingElement={({ style: slot }: SlotProps) => (
            <View style={slot}>
              <UtilityIcon kind={utilityType} />
            </View>
          )}
          trailingElement={residentSubmission?.completed ? check : 'chevron-right'}
          trackingId={`utilities-${segment}-checklist-item`}
        />
      </Link>
    </View>
  );
}
