import type { Href } from 'expo-router';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import type { WidgetProps } from './widget-props';

/** Leaves the intake for the page that it is told, once the resident is back from what lies above it. */
export const RedirectWidget = ({ options }: Pick<WidgetProps, 'options'>) => (
  <DismissTo href={(options.find(({ label }) => label === 'href')?.value ?? '/') as Href} />
);
