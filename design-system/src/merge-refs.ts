import type { Ref, RefCallback } from 'react';

/** One reference that hands the element to each of those that are there. */
export const mergeRefs =
  <Element>(refs: (Ref<Element> | undefined)[]): RefCallback<Element> =>
  (element) => {
    const cleanUps = refs.map((ref) => {
      if (typeof ref === 'function') {
        const cleanUp: unknown = ref(element);
        // An animated reference gives something else back.
        return typeof cleanUp === 'function' ? (cleanUp as () => void) : () => void ref(null);
      }
      if (ref) ref.current = element;
      return () => {
        if (ref) ref.current = null;
      };
    });
    return () => {
      for (const cleanUp of cleanUps) cleanUp();
    };
  };
