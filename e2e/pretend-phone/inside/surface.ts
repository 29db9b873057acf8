import { alert } from './alert.ts';
import { tellFault } from './host.ts';
import { frame, insets } from './screen.ts';
import { leaveTrace } from './traces.ts';

type Props = Record<string, unknown>;
type View = { tag: number; kind: string; props: Props; children: View[]; instance: object };
type Handler = (instance: object, type: string, event: object) => void;

export let drawn: View[] = [];
let handle: Handler = () => {};
const emit = (view: View, type: string, event: object) => handle(view.instance, type, event);

/** The view that has taken the last touch. */
let touched: number | undefined;

const copy = (view: View, children: View[], props: Props = {}): View => ({
  ...view,
  children,
  props: { ...view.props, ...props },
});

/** Where the renderer draws: the views are kept as a tree, and nothing is painted. */
export const nativeFabricUIManager = {
  createNode: (tag: number, kind: string, _root: number, props: Props, instance: object): View => ({
    tag,
    kind,
    props: { ...props },
    children: [],
    instance,
  }),
  cloneNodeWithNewChildren: (view: View, children: View[] = []) => copy(view, children),
  cloneNodeWithNewProps: (view: View, props: Props) => copy(view, view.children, props),
  cloneNodeWithNewChildrenAndProps: (view: View, ...change: [View[], Props] | [Props]) =>
    change.length === 2 ? copy(view, ...change) : copy(view, [], change[0]),
  createChildSet: (): View[] => [],
  appendChild: (parent: View, child: View) => void parent.children.push(child),
  appendChildToSet: (set: View[], child: View) => void set.push(child),
  completeRoot(_root: number, views: View[]) {
    drawn = views;
    setTimeout(() => welcome(drawn));
  },
  registerEventHandler: (handler: Handler) => void (handle = handler),
  setIsJSResponder(view: View, isTaking: boolean) {
    if (isTaking) touched = view.tag;
  },
  dispatchCommand() {},
  sendAccessibilityEvent() {},
  unstable_DefaultEventPriority: 1,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 3,
  unstable_IdleEventPriority: 4,
  unstable_getCurrentEventPriority: () => 1,
};

/** Lists draw as many rows as fit: whatever says no height is as high as a row, or fills the screen. */
const heightOf = ({ kind, props }: View) => {
  if (typeof props.height === 'number') return props.height;
  return props.flex || kind === 'RCTScrollView' ? frame.height : 64;
};

/** By this number the native views for gestures find their module. It has none until the app asks for it. */
export const gestureModuleId = 0;

const welcomed = new Set<number>();
/** The system tells each new view where it is. */
function welcome(views: View[]) {
  for (const view of views) {
    if (!welcomed.has(view.tag)) {
      welcomed.add(view.tag);
      if (view.kind === 'RNGestureHandlerRootView' && view.props.moduleId !== gestureModuleId) {
        tellFault('The app ends: a GestureHandlerRootView without its moduleId');
      }
      if (view.kind === 'RNCSafeAreaProvider') emit(view, 'topInsetsChange', { insets, frame });
      if (view.props.onLayout)
        emit(view, 'topLayout', { layout: { ...frame, height: heightOf(view) } });
    }
    welcome(view.children);
  }
}

type Measured = (...numbers: number[]) => void;
const measure = (view: View) => [0, 0, frame.width, heightOf(view)];

/** A phone knows what is around a view. To look for it at each touch would take longer than the app does. */
const parents = new Map<number, View>();
let known: View[] | undefined;
function parentOf({ tag }: View) {
  const note = (view: View) => {
    for (const child of view.children) {
      parents.set(child.tag, view);
      note(child);
    }
  };
  if (known !== drawn) {
    known = drawn;
    parents.clear();
    drawn.forEach(note);
  }
  return parents.get(tag);
}

export const NativeDOMCxx = {
  getParentNode: (view: View) => parentOf(view)?.instance,
  linkRootNode: () => ({}),
  isConnected: () => true,
  setNativeProps() {},
  getBoundingClientRect: measure,
  measure: (view: View, tell: Measured) => tell(...measure(view), 0, 0),
  measureInWindow: (view: View, tell: Measured) => tell(...measure(view)),
  measureLayout: (view: View, _other: View, _fail: unknown, tell: Measured) =>
    tell(...measure(view)),
};

const isHidden = ({ props }: View) =>
  props.display === 'none' ||
  props.activityState === 0 ||
  props['aria-hidden'] === true ||
  props.importantForAccessibility === 'no-hide-descendants';

const nameOf = ({ props, children }: View): string =>
  String(
    props['aria-label'] ??
      props.accessibilityLabel ??
      props.text ??
      children.map(nameOf).filter(Boolean).join(' '),
  );

const roleOf = ({ kind, props }: View) =>
  props.role ?? props.accessibilityRole ?? { AndroidTextInput: 'textbox', RCTText: 'text' }[kind];

/** What lies under a page, or belongs to another tab, is still there. */
const layersOf = ({ kind, children }: View) =>
  kind === 'RNSScreenStack' ? children.slice(-1) : children;

const visible = (views: View[]): View[] =>
  views.flatMap((view) => (isHidden(view) ? [] : [view, ...visible(layersOf(view))]));

/** What a resident can see and press: beside an open window, nothing else. */
function inFront() {
  const views = visible(drawn);
  const window = views.findLast(({ kind }) => kind === 'ModalHostView');
  return window ? visible([window]) : views;
}

const pageInside = () => inFront().findLast(({ kind }) => kind === 'RNCWebView');

const find = (role: string, name: string) =>
  inFront().findLast(
    (view) => roleOf(view) === role && nameOf(view).toLowerCase().includes(name.toLowerCase()),
  );

/** What a resident does, by the names and texts that they read. Tells whether it was possible. */
export const resident = {
  sees(role: string, name: string) {
    if (role === 'alert') return alert.isShown(name);
    if (role === 'page') return addressInside().includes(name);
    return Boolean(find(role, name));
  },
  presses(role: string, name: string) {
    if (alert.presses(name)) return true;
    const view = find(role, name);
    const state = view?.props.accessibilityState as { disabled?: boolean } | undefined;
    if (!view || state?.disabled) return false;
    const place = { pageX: 9, pageY: 9, locationX: 9, locationY: 9 };
    const touch = { ...place, identifier: 0, target: view.tag, timestamp: Date.now() };
    touched = undefined;
    emit(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    emit(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    // A window that has only just opened takes them itself.
    return touched === view.tag;
  },
  writes(name: string, text: string) {
    const view = find('textbox', name);
    if (view) emit(view, 'topChange', { target: view.tag, eventCount: 1, text });
    return Boolean(view);
  },
};

const addressInside = () =>
  (pageInside()?.props.newSource as { uri?: string } | undefined)?.uri ?? '';

/** What the system tells of the page inside the app. Tells whether there is one. */
export function tellOfPage(type: string, event: object) {
  const page = pageInside();
  if (!page) return false;
  leaveTrace('cookies');
  emit(page, type, event);
  return true;
}

export const readScreen = () => [
  ...(pageInside() ? [`page: ${addressInside()}`] : []),
  ...inFront().flatMap((view) => (roleOf(view) ? [`${roleOf(view)}: ${nameOf(view)}`] : [])),
];
