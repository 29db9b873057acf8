import { useRef } from 'react';
import type { ScrollViewProps } from 'react-native';

/** For a scroll view: tells how much of its content lies below its lower edge. */
export function useRestBelow(onChange: (rest: number) => void) {
  const view = useRef({ offset: 0, height: 0, contentHeight: 0 });
  const follow = (change: Partial<typeof view.current>) => {
    Object.assign(view.current, change);
    const { offset, height, contentHeight } = view.current;
    // Behind another tab or page it has no height.
    if (height > 0) onChange(Math.max(0, contentHeight - height - offset));
  };
  return {
    onScroll: ({ nativeEvent }) => follow({ offset: nativeEvent.contentOffset.y }),
    onLayout: ({ nativeEvent }) => follow({ height: nativeEvent.layout.height }),
    onContentSizeChange: (_width, contentHeight) => follow({ contentHeight }),
  } satisfies ScrollViewProps;
}
