const textStyle = (
  fontFamily: FontFace,
  fontSize: number,
  lineHeight: number,
  letterSpacing: number,
) => ({ fontFamily, fontSize, lineHeight, letterSpacing, fontStyle: 'normal' as const });

export type FontFace =
  | 'HelveticaNowDisplay'
  | 'HelveticaNowDisplayBold'
  | 'HelveticaNowDisplayIt'
  | 'HelveticaNowDisplayMedium'
  | 'HelveticaNowText'
  | 'HelveticaNowTextBold'
  | 'HelveticaNowTextIt'
  | 'HelveticaNowTextMedium';

/** Weight and slant are the face itself: for another one, a phone would take a font of its own. */
export const typography = {
  body: {
    small: textStyle('HelveticaNowText', 12, 16, -0.12),
    medium: textStyle('HelveticaNowText', 14, 20, -0.14),
    large: textStyle('HelveticaNowText', 16, 24, -0.16),
  },
  label: {
    small: textStyle('HelveticaNowTextMedium', 11, 16, 0),
    medium: textStyle('HelveticaNowTextMedium', 12, 16, 0),
    mediumProminent: textStyle('HelveticaNowTextBold', 12, 16, 0),
    large: textStyle('HelveticaNowTextMedium', 14, 20, 0),
    largeProminent: textStyle('HelveticaNowTextBold', 14, 20, 0),
  },
  title: {
    small: textStyle('HelveticaNowDisplayMedium', 14, 20, 0.1),
    medium: textStyle('HelveticaNowDisplayMedium', 16, 24, 0.15),
    large: textStyle('HelveticaNowDisplay', 22, 28, 0),
  },
  headline: {
    small: textStyle('HelveticaNowDisplayBold', 24, 32, -0.24),
    medium: textStyle('HelveticaNowDisplayBold', 28, 36, -0.28),
    large: textStyle('HelveticaNowDisplayBold', 32, 40, -0.32),
  },
  display: {
    small: textStyle('HelveticaNowDisplay', 36, 44, 0),
    medium: textStyle('HelveticaNowDisplay', 45, 52, 0),
    large: textStyle('HelveticaNowDisplay', 57, 64, -0.25),
  },
};

type Size = 'small' | 'medium' | 'large';

/** A style of the type scale by name, as every `type` prop takes it. */
export type TypeName =
  | `${'body' | 'label' | 'title' | 'headline' | 'display'}-${Size}`
  | `label-${'medium' | 'large'}-prominent`;

export type TextWeight = 'regular' | 'medium' | 'bold';

type TypeStyle = ReturnType<typeof textStyle>;

const faceSuffix = { regular: '', medium: 'Medium', bold: 'Bold' } as const;

const faceInWeight = (face: FontFace, weight: TextWeight): FontFace => {
  const family = face.startsWith('HelveticaNowText') ? 'HelveticaNowText' : 'HelveticaNowDisplay';
  return `${family}${faceSuffix[weight]}`;
};

export const typeStyle = (type: TypeName, weight?: TextWeight): TypeStyle => {
  const [group, size, prominent] = type.split('-') as [keyof typeof typography, string, string?];
  const sizes: Record<string, TypeStyle> = typography[group];
  const style = sizes[prominent ? `${size}Prominent` : size]!;
  return weight ? { ...style, fontFamily: faceInWeight(style.fontFamily, weight) } : style;
};
