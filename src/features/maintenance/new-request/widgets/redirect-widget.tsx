import { useRouter, type Href } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import type { WidgetProps } from './widget-props';

/** Leaves the intake for the page that it is told. */
export function RedirectWidget({ options }: Pick<WidgetProps, 'options'>) {
  const router = useRouter();
  const target = options.find(({ label }) => label === 'href')?.value ?? '/';
  const leave = useEffectEvent((href: string) => router.dismissTo(href as Href));
  useEffect(() => leave(target), [target]);
  return null;
}
