import { useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

/**
 * A browser tells a row's new size a moment late, and to the `onLayout` of before. Where the list has become
 * shorter since, that one would look for a row that is gone, and throw.
 */
export function ListRow({ onLayout, ...view }: ViewProps) {
  const latest = useRef(onLayout);
  useLayoutEffect(() => {
    latest.current = onLayout;
  });
  return <View {...view} onLayout={(event) => latest.current?.(event)} />;
}
