import { mq, UnistylesRuntime } from 'react-native-unistyles';
import { breakpoints } from './breakpoints';

type Styles = Record<string, unknown>;

/** The part of the style library's browser build that writes a style sheet's values as CSS. */
type BrowserRuntime = {
  services: { registry: { applyStyles: (className: string, styles: Styles) => void } };
};

const leastWidth = (name: string) => breakpoints[name as keyof typeof breakpoints];

/** Each breakpoint's name in a map becomes the range of widths in which its value holds. */
const withRanges = (value: unknown): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(withRanges);

  const names = Object.keys(value).filter((name) => name in breakpoints);
  const hasUnderscore = names.some((name) => name.startsWith('_'));
  const rename = (name: string) => {
    if (!hasUnderscore || !names.includes(name)) return name;
    const next = Math.min(...names.map(leastWidth).filter((width) => width > leastWidth(name)));
    return String(mq.only.width(leastWidth(name), next - 1));
  };
  return Object.fromEntries(
    Object.entries(value).map(([name, nested]) => [rename(name), withRanges(nested)]),
  );
};

/**
 * The style library's browser build takes every name with a leading underscore for a pseudo-class,
 * those of breakpoints too, and drops their values. Here they reach it as widths.
 */
export const readBreakpointNames = () => {
  const { registry } = (UnistylesRuntime as unknown as BrowserRuntime).services;
  const { applyStyles } = registry;
  registry.applyStyles = (className, styles) =>
    applyStyles(className, withRanges(styles) as Styles);
};
