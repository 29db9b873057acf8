import { ProofPage } from '../proof-page';

/** The partners' screens name themselves. */
export const PartnersLayout = () => <ProofPage title="" testID="ri-widgets-page" />;
