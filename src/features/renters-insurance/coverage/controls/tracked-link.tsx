import { Link, type LinkProps } from 'expo-router';
import type { ComponentType } from 'react';
import { withTracking } from 'design-system';

export const TrackedLink = withTracking(Link as ComponentType<LinkProps>, {
  componentName: 'Link',
});
