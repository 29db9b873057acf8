import { Card } from 'design-system';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { fullAddress } from '@/shared/localization/address-formatters';
import { useFormatter } from '@/shared/localization/use-formatter';
import type { Residency } from '@/shared/residency/use-residency';
import { AddRow, DetailRow, LoadingListItem } from '../detail-rows';
import type { EditFlags } from '../use-edit-flags';

type MailingAddressListItemProps = { residency: Residency; editing: EditFlags };

export function MailingAddressListItem({ residency, editing }: MailingAddressListItemProps) {
  const { t } = useTranslation('account');
  const formatAddress = useFormatter(fullAddress);
  const { id: residencyId, primaryAddress: address } = residency;
  const row = {
    title: t('mailingAddress'),
    href: {
      pathname: '/account/property-details/[residencyId]/address',
      params: { residencyId },
    },
  } as const;

  const show = (): ReactNode => {
    if (address?.__typename === 'Address') {
      return (
        <DetailRow {...row} body={formatAddress(address, false)} trackingId="addresses-link" />
      );
    }
    if (address) return null;
    if (editing.isLoading) return <LoadingListItem />;
    if (!editing.flags) return null;
    return editing.flags.edit_addresses ? (
      <AddRow {...row} trackingId="add-address" />
    ) : (
      <DetailRow {...row} body="" trackingId="addresses-link-no-address" />
    );
  };
  return <Card padding="none">{show()}</Card>;
}
