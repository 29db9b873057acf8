import { Image } from 'expo-image';
import type { ComponentProps } from 'react';
import { useContentUrl } from '@/shared/session/use-content-url';

type InsurancePictureProps = Omit<ComponentProps<typeof Image>, 'source'> & {
  /** "shield.svg" */
  name: string;
};

/**
 * One of the illustrations that lie beside the app. It only decorates. Its style is a plain record: the
 * picture doesn't know style sheets.
 */
export const InsurancePicture = ({ name, ...image }: InsurancePictureProps) => (
  <Image
    role="presentation"
    accessibilityLabel=""
    contentFit="contain"
    {...image}
    source={useContentUrl(`/public/images/renters_insurance/hearthlane/${name}`)}
  />
);
