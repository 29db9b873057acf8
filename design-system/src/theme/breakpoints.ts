export const SIDEBAR_WIDTH_COLLAPSED = 80;
export const SIDEBAR_WIDTH_LANDSCAPE = 288;

/**
 * Least widths. Names with `_nav` are for what stands beside no sidebar; their plain partners add
 * the width that the sidebar has at that size.
 */
export const breakpoints = {
  xxs: 0,
  xs: 365,
  _sm_nav: 600,
  sm: 600 + SIDEBAR_WIDTH_COLLAPSED,
  _md_nav: 905,
  md: 905 + SIDEBAR_WIDTH_COLLAPSED,
  _lg_nav: 1240,
  lg: 1240 + SIDEBAR_WIDTH_LANDSCAPE,
  _xl_nav: 1440,
  xl: 1440 + SIDEBAR_WIDTH_LANDSCAPE,
  _superLage_nav: 2000,
  superLarge: 2000 + SIDEBAR_WIDTH_LANDSCAPE,
  _tvLike_nav: 4000,
  tvLike: 4000 + SIDEBAR_WIDTH_LANDSCAPE,
};
