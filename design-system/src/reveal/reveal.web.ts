import type { HostInstance } from 'react-native';

const canHaveFocus = 'input, textarea, button, [tabindex="0"]';

export const scrollTo = (instance: HostInstance) => {
  const element = instance as unknown as HTMLElement;
  if (!isInSight(element)) element.scrollIntoView({ block: 'center' });
};

/** A group of controls gives the focus to the chosen one, else to its first. */
export const focusOn = (instance: HostInstance) => {
  const element = instance as unknown as HTMLElement;
  const control = element.matches(canHaveFocus)
    ? element
    : (element.querySelector<HTMLElement>('[aria-checked=true]') ??
      element.querySelector<HTMLElement>(canHaveFocus));
  control?.focus({ preventScroll: true });
};

function isInSight(element: HTMLElement) {
  const { top, bottom } = element.getBoundingClientRect();
  for (let outer = element.parentElement; outer; outer = outer.parentElement) {
    if (getComputedStyle(outer).overflowY === 'visible') continue;
    const room = outer.getBoundingClientRect();
    if (top < room.top || bottom > room.bottom) return false;
  }
  return top >= 0 && bottom <= innerHeight;
}
