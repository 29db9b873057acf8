export const iconFace = 'MaterialDesignIcons';

/** Apart from the icons' long table of names: it can load before anything that draws an icon. */
export const iconFonts = {
  [iconFace]: require('@react-native-vector-icons/material-design-icons/fonts/MaterialDesignIcons.ttf'),
};
