import { useId } from 'react';
import Svg, { Circle, ClipPath, Defs, G } from 'react-native-svg';
import { useUnistyles } from 'react-native-unistyles';
import { AVATAR_SIZE } from './chat-styles';

/** The neutral picture of a person. */
export function ProfileAvatar() {
  const { colors } = useUnistyles().theme;
  const discId = useId();
  return (
    <Svg width={AVATAR_SIZE} height={AVATAR_SIZE} viewBox="0 0 32 32" aria-hidden>
      <Defs>
        <ClipPath id={discId}>
          <Circle cx={16} cy={16} r={16} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${discId})`}>
        <Circle cx={16} cy={16} r={16} fill={colors.containerLow} />
        <Circle cx={16} cy={12} r={6} fill={colors.containerHighest} />
        <Circle cx={16} cy={32} r={12} fill={colors.containerHighest} />
      </G>
    </Svg>
  );
}
