import type { ViewStyle } from 'react-native';

export type Frame = { x: number; y: number; width: number; height: number };
export type MenuSide = 'top' | 'bottom';
export type MenuAlign = 'start' | 'end';

type Wishes = { side?: MenuSide; align?: MenuAlign; height: number };
type Window = { width: number; height: number; insets: { top: number; bottom: number } };

/** The room between menu and trigger, and to the edges of the window or the system's bars there. */
const gap = 4;
const margin = 8;

/**
 * The part of the window in which a menu lies against its trigger. It opens to the other side when
 * there is more room for it.
 */
export const menuPlace = (
  trigger: Frame,
  window: Window,
  { side = 'bottom', align, height }: Wishes,
): ViewStyle => {
  const top = window.insets.top + margin;
  const room = {
    top: trigger.y - gap - top,
    bottom: window.height - window.insets.bottom - trigger.y - trigger.height - gap - margin,
  };
  const other = side === 'top' ? 'bottom' : 'top';
  const opensTo = room[side] < height && room[other] > room[side] ? other : side;

  const isLeftOfCentre = trigger.x + trigger.width / 2 <= window.width / 2;
  const alignsTo = align ?? (isLeftOfCentre ? 'start' : 'end');

  return {
    position: 'absolute',
    ...(opensTo === 'top'
      ? { top, height: room.top, justifyContent: 'flex-end' }
      : { top: trigger.y + trigger.height + gap, height: room.bottom }),
    ...(alignsTo === 'start'
      ? { alignItems: 'flex-start', left: Math.max(trigger.x, margin), right: margin }
      : {
          alignItems: 'flex-end',
          left: margin,
          right: Math.max(window.width - trigger.x - trigger.width, margin),
        }),
  };
};
