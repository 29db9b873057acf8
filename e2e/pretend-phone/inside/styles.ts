import { insets, screen } from './screen.ts';

type Style = Record<string, unknown> & { variants?: Record<string, Record<string, object>> };
type Sheet = Record<string, Style | ((...details: unknown[]) => Style)>;
type Chosen = Record<string, unknown>;

let themes: Record<string, object> = {};
const getTheme = (name = 'light') => themes[name];

const runtime = {
  themeName: 'light',
  colorScheme: 'light',
  hasAdaptiveThemes: true,
  contentSizeCategory: 'Normal',
  orientation: 'portrait',
  isPortrait: true,
  isLandscape: false,
  pixelRatio: screen.scale,
  fontScale: 1,
  rtl: false,
  breakpoints: {},
  screen,
  insets: { ...insets, ime: 0 },
  statusBar: { width: screen.width, height: insets.top },
  navigationBar: { width: screen.width, height: insets.bottom },
};

function resolve({ variants = {}, compoundVariants: _rare, ...style }: Style, chosen: Chosen) {
  for (const [name, styles] of Object.entries(variants)) {
    Object.assign(style, styles[String(chosen[name] ?? 'default')]);
  }
  return style;
}

type Source = Sheet | ((theme: object | undefined, miniRuntime: object) => Sheet);
function createSheet(source: Source, chosen: Chosen = {}): object {
  const sheet = typeof source === 'function' ? source(getTheme(), runtime) : source;
  const styles = Object.entries(sheet).map(([name, style]) => [
    name,
    typeof style === 'function'
      ? (...details: unknown[]) => resolve(style(...details), chosen)
      : resolve(style, chosen),
  ]);
  return {
    ...Object.fromEntries(styles),
    useVariants: (variants: Chosen) => createSheet(source, variants),
  };
}

/** Styles by theme and variant. Nothing is painted, so widths and changes of theme don't count. */
export const styles = {
  UnistylesStyleSheet: () => ({
    hairlineWidth: 1,
    init() {},
    create: (source: Source) => createSheet(source),
    configure: (settings: { themes: typeof themes }) => void (themes = settings.themes),
    addChangeListener: () => () => {},
  }),
  UnistylesRuntime: () => ({
    ...runtime,
    miniRuntime: runtime,
    getTheme,
    createHybridStatusBar: () => ({}),
    createHybridNavigationBar: () => ({}),
  }),
  UnistylesShadowRegistry: () => ({
    link() {},
    unlink() {},
    suspend() {},
    flush() {},
    setScopedTheme() {},
    getScopedTheme() {},
  }),
};
