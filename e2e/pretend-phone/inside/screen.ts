export const screen = { width: 412, height: 915, scale: 2.625, fontScale: 1 };
export const insets = { top: 24, right: 0, bottom: 24, left: 0 };
export const frame = { x: 0, y: 0, width: screen.width, height: screen.height };
