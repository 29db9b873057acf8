import type { FocusEvent, KeyboardEvent } from 'react';
import { isWeb } from '../platform-flags';

const choicesOf = (group: HTMLElement) => [
  ...group.querySelectorAll<HTMLElement>('[role="radio"]'),
];

const steps: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

const move = (event: KeyboardEvent<HTMLElement>) => {
  const choices = choicesOf(event.currentTarget);
  if (!choices.includes(event.target as HTMLElement)) return;
  if (event.key === 'Tab') {
    // For this moment the other choices can't have the focus, so that Tab leaves the group.
    const others = choices.filter((choice) => choice !== event.target);
    for (const choice of others) choice.tabIndex = -1;
    setTimeout(() => others.forEach((choice) => (choice.tabIndex = 0)));
  }
  const step = steps[event.key];
  if (!step) return;
  event.preventDefault();
  const open = choices.filter((choice) => choice.ariaDisabled !== 'true');
  open.at((open.indexOf(event.target as HTMLElement) + step) % open.length)?.focus();
};

/** When the keyboard's focus enters the group, it goes to the chosen option. */
const enter = ({ currentTarget: group, relatedTarget, target }: FocusEvent<HTMLElement>) => {
  if (group.contains(relatedTarget) || !target.matches('[role="radio"]:focus-visible')) return;
  choicesOf(group)
    .find((choice) => choice.ariaChecked === 'true')
    ?.focus();
};

/**
 * In a browser a group of choices is one stop for the Tab key, and the arrows go through it. They choose
 * nothing: a choice may act at once, as another home does.
 */
export const groupKeys = isWeb ? ({ onKeyDown: move, onFocus: enter } as object) : undefined;
