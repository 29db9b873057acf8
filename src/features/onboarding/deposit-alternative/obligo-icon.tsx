import { Image } from 'expo-image';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { useContentUrl } from '@/shared/session/use-content-url';

type PartnerPictureProps = Omit<ComponentProps<typeof Image>, 'source'> & {
  /** "offer.svg" */
  name: string;
};

/** One of the partner's drawings, which lie beside the app. It only decorates. */
export const PartnerPicture = ({ name, ...image }: PartnerPictureProps) => (
  <Image
    role="presentation"
    accessibilityLabel=""
    contentFit="contain"
    {...image}
    source={useContentUrl(`/public/images/security_deposit_alternative/${name}`)}
  />
);

/** The partner's logo. */
export function ObligoIcon({ width = 93, height = 28 }: { width?: number; height?: number }) {
  const { t } = useTranslation('securityDepositAlternative', { keyPrefix: 'components' });
  return (
    <PartnerPicture
      name="logo.svg"
      accessibilityLabel={t('loadingDialog.obligoPiggy')}
      testID="ri-shield-svg"
      style={{ width, height }}
    />
  );
}
