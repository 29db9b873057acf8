import everyGlyph from '@react-native-vector-icons/material-design-icons/glyphmaps/MaterialDesignIcons.json';
import { glyphs } from './icon-glyphs';

test('every icon has the glyph that the font knows by its name', () => {
  expect(everyGlyph).toMatchObject(glyphs);
});
