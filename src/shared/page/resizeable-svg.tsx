import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

type ResizeableSvgProps = {
  Svg: ComponentType<SvgProps>;
  originalWidth: number;
  originalHeight: number;
  svgProps?: SvgProps;
};

/** An illustration at the full width of its container, in its own proportions. */
export const ResizeableSvg = ({
  Svg,
  originalWidth,
  originalHeight,
  svgProps,
}: ResizeableSvgProps) => (
  <View style={{ width: '100%', aspectRatio: originalWidth / originalHeight }}>
    <Svg
      width="100%"
      height="100%"
      viewBox={`0 0 ${originalWidth} ${originalHeight}`}
      {...svgProps}
    />
  </View>
);
