/// <reference types="expo/types/metro-require" />
const files = require.context('./app', true, /^\.\/(?!_layout|index)[\w-]+(\/_layout)?\.tsx$/);

/** The pages of the gallery by their addresses: each file in `app` is one, and each folder. */
export const pageNames: string[] = files
  .keys()
  .map((file) => file.replaceAll(/^\.\/|(\/_layout)?\.tsx$/g, ''))
  .sort();

export const titleOf = (pageName: string) =>
  pageName.charAt(0).toUpperCase() + pageName.slice(1).replaceAll('-', ' ');
