import { Divider } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useRefreshRegistry } from '@/shared/page/use-refresh-registry';
import { AddRow, DetailRow, LoadingListItem } from '../detail-rows';
import type { EditFlags } from '../use-edit-flags';
import { useEmergencyContact } from './use-emergency-contact';

type EmergencyContactListItemProps = { residencyId: string; editing: EditFlags };

export function EmergencyContactListItem({ residencyId, editing }: EmergencyContactListItemProps) {
  const { t } = useTranslation('account', { keyPrefix: 'emergencyContactPage' });
  const { isLoading, isAsking, emergencyContact, refresh } = useEmergencyContact(residencyId);
  useRefreshRegistry({
    id: `property-details-emergency-contact-${residencyId}`,
    fetching: isAsking,
    queryExecute: refresh,
  });
  if (isLoading || editing.isLoading) return <LoadingListItem />;

  const { __typename, id: _id, ...details } = emergencyContact ?? { name: null };
  const isKnown = Object.values(details).some(Boolean);
  if (!isKnown && !editing.flags?.edit_emergency_contacts) return null;
  const row = {
    title: t('emergencyContact'),
    layoutVariant: 'inline',
    href: {
      pathname: '/account/property-details/[residencyId]/emergency-contact',
      params: { residencyId },
    },
  } as const;
  return (
    <>
      <Divider type="inset" />
      {isKnown ? (
        <DetailRow {...row} body={details.name ?? ''} trackingId="emergency-contact-link" />
      ) : (
        <AddRow {...row} trackingId="new-emergency-contact-link" />
      )}
    </>
  );
}
