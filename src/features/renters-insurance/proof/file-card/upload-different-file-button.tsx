import { Button } from 'design-system';
import type { ComponentProps } from 'react';

/** The way to another document, wherever one has failed. */
export const UploadDifferentFileButton = (
  props: Pick<ComponentProps<typeof Button>, 'text' | 'onPress' | 'trackingId'>,
) => <Button {...props} type="text" icon="tray-arrow-up" />;
