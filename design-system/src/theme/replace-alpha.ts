/** The same colour with another opacity, between 0 and 1. */
export const replaceAlpha = (color: string, opacity: number) =>
  `${color.slice(0, 7)}${Math.round(Math.min(Math.max(opacity, 0), 1) * 255)
    .toString(16)
    .padStart(2, '0')
    .toUpperCase()}`;

/** A trace of the colour, on which text in the same colour's text role is readable in both themes. */
export const tint = (color: string): string => replaceAlpha(color, 0.12);
