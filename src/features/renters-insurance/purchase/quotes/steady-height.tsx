import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

/** Keeps as much room for what is asked for again as it had, so that nothing below moves. */
export function SteadyHeight({ isWaiting, children }: { isWaiting: boolean; children: ReactNode }) {
  const [height, setHeight] = useState<number>();
  return (
    <View
      onLayout={({ nativeEvent }) => isWaiting || setHeight(nativeEvent.layout.height)}
      style={isWaiting && height !== undefined && { height, overflow: 'hidden' }}
    >
      {children}
    </View>
  );
}
