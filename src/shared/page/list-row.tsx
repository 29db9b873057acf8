import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/** What a list puts around each row. On a phone its own view does. */
export const ListRow: ComponentType<ViewProps> | undefined = undefined;
