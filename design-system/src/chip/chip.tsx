import { withTracking } from '../tracking/with-tracking';
import { ChipSurface, type ChipSurfaceProps } from './chip-surface';

type ChipProps = Omit<ChipSurfaceProps, 'leadingIcon' | 'leadingIconColor'>;

const UntrackedChip = ({ isSelected = false, ...rest }: ChipProps) => (
  <ChipSurface aria-pressed={isSelected} {...rest} isSelected={isSelected} />
);

/** A chip that is on or off. */
export const Chip = withTracking(UntrackedChip, {
  componentName: 'Chip',
  propsToTrack: { isSelected: 'isSelected' },
});

/** A chip that does something, such as sending a proposed reply. */
export const ChipV2 = withTracking(
  (props: Omit<ChipProps, 'isSelected'>) => <ChipSurface {...props} />,
  {
    componentName: 'ChipV2',
  },
);
