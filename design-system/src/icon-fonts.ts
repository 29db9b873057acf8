export const iconFace = 'MaterialDesignIcons';

/** In a file of its own, so that the font loads without the long table of icon names. */
export const iconFonts = {
  [iconFace]: require('@react-native-vector-icons/material-design-icons/fonts/MaterialDesignIcons.ttf'),
};
