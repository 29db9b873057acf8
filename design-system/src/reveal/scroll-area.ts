import { createContext, use, type RefObject } from 'react';
import type { HostInstance, ScrollViewInstance } from 'react-native';
import { focusOn, scrollTo } from './reveal';

/** The scroll view around a control. Whoever makes a scroll view for forms names it here. */
export const ScrollAreaContext = createContext<RefObject<ScrollViewInstance | null> | undefined>(
  undefined,
);

/** Leads a resident to something in the scroll view around the caller. */
export const useScrollArea = () => {
  const area = use(ScrollAreaContext);
  const show = (element: HostInstance) => scrollTo(element, area?.current);
  return {
    /** Brings it into sight. */
    show,
    /** And lets the resident go on from there. */
    goTo: (element: HostInstance) => {
      show(element);
      focusOn(element);
    },
  };
};
