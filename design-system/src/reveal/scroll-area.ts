import { createContext, use, type RefObject } from 'react';
import type { HostInstance, ScrollViewInstance } from 'react-native';
import { reveal } from './reveal';

/** The scroll view around a control. Whoever makes a scroll view for forms names it here. */
export const ScrollAreaContext = createContext<RefObject<ScrollViewInstance | null> | undefined>(
  undefined,
);

/** Gives the function that brings a control into sight and lets the resident go on from there. */
export const useReveal = () => {
  const area = use(ScrollAreaContext);
  return (control: HostInstance) => reveal(control, area?.current);
};
