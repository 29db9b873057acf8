import { ProofPage } from '../proof-page';

/** The partners' screens name themselves. */
export const PartnersLayout = () => (
  <ProofPage title="" exit="/renters-insurance/get-started" testID="ri-widgets-page" />
);
