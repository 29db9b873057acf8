type Options = { title: string; buttonPositive: string; buttonNegative?: string };
type Hear = (action: string, button: number) => void;

let shown: { options: Options; hear: Hear } | undefined;

export const showAlert = (options: Options, _fail: unknown, hear: Hear) =>
  void (shown = { options, hear });

/** The system's own alert lies above the app. */
export const alert = {
  isShown: (title: string) => shown?.options.title === title,
  presses(name: string) {
    const { options, hear } = shown ?? {};
    const button = { [options?.buttonPositive ?? '']: -1, [options?.buttonNegative ?? '']: -2 }[
      name
    ];
    if (!button) return false;
    shown = undefined;
    hear?.('clicked', button);
    return true;
  },
};
