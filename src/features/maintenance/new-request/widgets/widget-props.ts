import type { Chat, Meta, WidgetOption } from '../chat';

export type WidgetProps = {
  options: readonly WidgetOption[];
  /** The answer that counts, if its question has one. */
  answer?: Chat;
  /** The request is being sent as it stands. */
  isLocked: boolean;
  /** The answer gets a bubble only when `hidden` is false. */
  handleChange: (label: string, meta: Meta, hidden?: boolean) => void;
};
