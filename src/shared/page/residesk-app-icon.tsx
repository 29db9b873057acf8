import { Image, type DimensionValue } from 'react-native';

const width = 41;
const height = 40;

type ResideskAppIconProps = {
  /** In the picture's own units, of which it is 41 wide. */
  borderRadius?: number;
  width?: DimensionValue;
};

/**
 * The app's mark: a door that stands open, with the light on inside. It is no drawing, since the library for
 * those would load before the sign-in page for this alone.
 */
export const ResideskAppIcon = ({
  borderRadius = 4,
  width: shownWidth = width,
}: ResideskAppIconProps) => (
  <Image
    source={require('./residesk-app-icon.png')}
    style={{
      width: shownWidth,
      height: undefined,
      aspectRatio: width / height,
      borderRadius: `${(borderRadius / width) * 100}%`,
    }}
  />
);
ResideskAppIcon.width = width;
ResideskAppIcon.height = height;
