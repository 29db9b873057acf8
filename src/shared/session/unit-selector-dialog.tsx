import { Fragment, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { Dialog, RadioListItem, RadioListItemGroup, SkeletonText, Text } from 'design-system';
import { streetAddress } from '@/shared/localization/address-formatters';
import { AuthContext } from './auth-context';
import { useCombinedUnits } from './session-hooks';
import type { UnitStatus } from './units';

const statuses: UnitStatus[] = ['Current', 'Future', 'Past'];

type UnitSelectorDialogProps = {
  initialOpen?: boolean;
  /** The element that opens the dialog. */
  trigger?: (props: { onPress: () => void }) => ReactNode;
};

/** Lists the resident's homes and changes to the one that is chosen. */
export function UnitSelectorDialog({ initialOpen = false, trigger }: UnitSelectorDialogProps) {
  const { t } = useTranslation('common');
  const session = AuthContext.useActorRef();
  const selectedUuid = AuthContext.useSelector(({ context }) => context.selectedUnitUuid);
  const units = useCombinedUnits();
  const [isOpen, setIsOpen] = useState(initialOpen);
  const close = () => setIsOpen(false);
  return (
    <>
      <Dialog
        visible={isOpen}
        onDismiss={close}
        dismissable
        headerTitle={t('unitSelector.title')}
        actions={[{ label: t('close'), onPress: close, trackingId: 'close-unit-selector-dialog' }]}
      >
        <SkeletonText lines={2} type="display" isLoading={units.length === 0}>
          <RadioListItemGroup
            aria-label={t('unitSelector.title')}
            value={selectedUuid ?? undefined}
            onChange={(uuid) => session.send({ type: 'SET_UNIT', uuid })}
            containerStyle={styles.list}
          >
            {statuses
              .map((status) => ({ status, homes: units.filter((unit) => unit.status === status) }))
              .filter(({ homes }) => homes.length > 0)
              .map(({ status, homes }, place) => (
                <Fragment key={status}>
                  <Text type="label-large" style={place > 0 && styles.nextLabel}>
                    {t('unitSelector.statusLabel', { status })}
                  </Text>
                  {homes.map(({ uuid, address }) => (
                    <RadioListItem
                      key={uuid}
                      value={uuid}
                      title={streetAddress(address, false)}
                      titleNumberOfLines={4}
                      layoutVariant="inline"
                      trackingId="unit-selector-item"
                      onPress={close}
                    />
                  ))}
                </Fragment>
              ))}
          </RadioListItemGroup>
        </SkeletonText>
      </Dialog>
      {trigger?.({ onPress: () => setIsOpen(true) })}
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  list: { paddingBottom: theme.spacing.md },
  // Puts the label nearer to its own rows than to those above.
  nextLabel: { paddingTop: theme.spacing.md },
}));
