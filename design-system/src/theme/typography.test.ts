import { typeStyle, type TextWeight, type TypeName } from './typography';

it.each<[TypeName, TextWeight | undefined, string, number, number]>([
  ['body-medium', undefined, 'HelveticaNowText', 14, 20],
  ['body-medium', 'medium', 'HelveticaNowTextMedium', 14, 20],
  ['title-medium', 'regular', 'HelveticaNowDisplay', 16, 24],
  ['title-medium', 'bold', 'HelveticaNowDisplayBold', 16, 24],
  ['label-large-prominent', undefined, 'HelveticaNowTextBold', 14, 20],
  ['label-medium-prominent', 'regular', 'HelveticaNowText', 12, 16],
  ['display-small', undefined, 'HelveticaNowDisplay', 36, 44],
])('%s in weight %s is %s, %i on %i', (type, weight, fontFamily, fontSize, lineHeight) => {
  expect(typeStyle(type, weight)).toMatchObject({ fontFamily, fontSize, lineHeight });
});
