import { ListItemV2 } from 'design-system';
import { useTranslation } from 'react-i18next';
import type { Residency } from '@/shared/residency/use-residency';
import { useUserInfo } from '@/shared/session/session-hooks';
import { AddRow, DetailRow, LoadingListItem } from '../detail-rows';
import type { EditFlags } from '../use-edit-flags';

type PhoneNumberListItemProps = { residency: Residency; editing: EditFlags };

/** The number that the property manager has, or the one that the resident signs in with. */
export function PhoneNumberListItem({ residency, editing }: PhoneNumberListItemProps) {
  if (editing.isLoading) return <LoadingListItem />;
  return editing.flags?.edit_phone_numbers ? (
    <ResidencyPhoneNumberListItem residency={residency} />
  ) : (
    <KeycloackPhoneNumberListItem />
  );
}

function ResidencyPhoneNumberListItem({ residency }: { residency: Residency }) {
  const { t } = useTranslation('account');
  const { id: residencyId, phoneNumber } = residency;
  const row = {
    title: t('label.phoneNumber'),
    href: {
      pathname: '/account/property-details/[residencyId]/phone-number',
      params: { residencyId },
    },
  } as const;
  if (!phoneNumber) return <AddRow {...row} trackingId="add-phone-number" />;
  return (
    phoneNumber.__typename === 'PhoneNumber' && (
      <DetailRow
        {...row}
        layoutVariant="inline"
        body={phoneNumber.number}
        trackingId="phone-number-link"
      />
    )
  );
}

function KeycloackPhoneNumberListItem() {
  const { t } = useTranslation('account');
  const user = useUserInfo();
  if (!user) return <LoadingListItem />;
  return (
    user.phoneNumber && (
      <ListItemV2
        title={t('label.phoneNumber')}
        body={user.phoneNumber}
        layoutVariant="inline"
        trackingId="phone-number-link"
      />
    )
  );
}
