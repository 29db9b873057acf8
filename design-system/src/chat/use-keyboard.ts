import { useKeyboardHandler } from 'react-native-keyboard-controller';
import { useSharedValue } from 'react-native-reanimated';

type KeyboardMovement = 'opening' | 'open' | 'closing' | 'closed';

/** The keyboard's place, frame by frame, for what moves with it. */
export function useKeyboard() {
  const height = useSharedValue(0);
  const progress = useSharedValue(0);
  const movementState = useSharedValue<KeyboardMovement>('closed');

  useKeyboardHandler(
    {
      onStart: (target) => {
        'worklet';
        movementState.set(target.height === 0 ? 'closing' : 'opening');
      },
      onMove: (event) => {
        'worklet';
        progress.set(event.progress);
        height.set(event.height);
      },
      onInteractive: (event) => {
        'worklet';
        progress.set(event.progress);
        height.set(event.height);
      },
      onEnd: (event) => {
        'worklet';
        movementState.set(event.progress === 0 ? 'closed' : 'open');
      },
    },
    [],
  );

  return { height, progress, movementState };
}
