import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useResidencyId } from '@/shared/session/session-hooks';
import { ResidentStorer } from '@/shared/storage/resident-storer';

/**
 * For what comes a little later than the page around it. Until then its place is as high as it was the
 * last time, so that nothing beneath moves away from a thumb that is about to press.
 */
export function useExpectedHeight(name: string) {
  const key = `${useResidencyId()}-${name}Height`;
  const [height] = useState(() => {
    const kept = ResidentStorer.getItem(key);
    return kept === undefined ? undefined : Number(kept);
  });
  const keep = (next: number) => ResidentStorer.setItem(key, String(next));
  return {
    height,
    keep,
    /** In a browser, what lies behind another page has no size. */
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      if (layout.width > 0) keep(layout.height);
    },
  };
}
