/** What an editor has saved, as the page below it hears when the editor closes. */
export type Saved =
  'mailing_address' | 'phone_number' | 'emergency_contact' | 'vehicle_create' | 'vehicle_update';
