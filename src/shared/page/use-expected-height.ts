import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useResidencyId } from '@/shared/session/session-hooks';
import { ResidentStorer } from '@/shared/storage/resident-storer';

/**
 * Remembers how high a part of a page was. While that part loads the next time, its place is kept as high, so
 * that nothing beneath moves just when the resident is about to press it.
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
    /** Behind another page, a browser gives it no size: that is not its height. */
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      if (layout.width > 0) keep(layout.height);
    },
  };
}
