import { typeStyle } from '../theme/typography';

export type FieldVariant = 'outlined' | 'filled';

export const fieldBorderWidth = 1;

const typed = typeStyle('body-large');
const small = typeStyle('body-small');

/** A risen label is drawn smaller by scaling it, which needs no new layout while it moves. */
export const risenLabelScale = small.fontSize / typed.fontSize;

/**
 * Room above and below the text of a field: 56 high with its line, and higher with larger text. A
 * filled field keeps its label inside, above the text.
 */
export const fieldPadding = (variant: FieldVariant, fontScaling: number) =>
  variant === 'outlined'
    ? { paddingTop: 16 - fieldBorderWidth, paddingBottom: 16 - fieldBorderWidth }
    : {
        paddingTop: 8 - fieldBorderWidth + small.lineHeight * fontScaling,
        paddingBottom: 8 - fieldBorderWidth,
      };

/**
 * Where the label rests in an empty field, and how it moves to make room for a text. A part of the way goes by
 * its own height, as Android enlarges small letters more than large ones.
 */
export const labelPlace = (variant: FieldVariant, fontScaling: number) => {
  const { paddingTop, paddingBottom } = fieldPadding(variant, fontScaling);
  const top = (paddingTop + paddingBottom) / 2;
  return variant === 'outlined'
    ? { top, rise: -top, riseByHeight: '-50%' }
    : { top, rise: 8 - top, riseByHeight: `${(risenLabelScale - 1) * 50}%` };
};
