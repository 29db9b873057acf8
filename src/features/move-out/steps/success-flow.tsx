import { DismissTo } from '@/shared/navigation/dismiss-to';

/** The notice has arrived: the contact tab says so. */
export const SuccessFlow = () => (
  <DismissTo href={{ pathname: '/contact', params: { moveOutRequestComplete: 'true' } }} />
);
