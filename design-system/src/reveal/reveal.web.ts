import type { HostInstance } from 'react-native';

const canHaveFocus = 'input, textarea, button, [tabindex="0"]';

/** A group of controls gives the focus to the chosen one, else to its first. */
export const reveal = (control: HostInstance) => {
  const element = control as unknown as HTMLElement;
  const target = element.matches(canHaveFocus)
    ? element
    : (element.querySelector<HTMLElement>('[aria-checked=true]') ??
      element.querySelector<HTMLElement>(canHaveFocus));
  const isInSight = element.checkVisibility() && isWithinItsScrollers(element);
  if (!isInSight) element.scrollIntoView({ block: 'center' });
  target?.focus({ preventScroll: true });
};

function isWithinItsScrollers(element: HTMLElement) {
  const { top, bottom } = element.getBoundingClientRect();
  for (let outer = element.parentElement; outer; outer = outer.parentElement) {
    if (getComputedStyle(outer).overflowY === 'visible') continue;
    const room = outer.getBoundingClientRect();
    if (top < room.top || bottom > room.bottom) return false;
  }
  return top >= 0 && bottom <= innerHeight;
}
