/** The server's switches that the app knows. One that the server doesn't list is off. */
export type FeatureFlag =
  | 'documents'
  | 'edit_addresses'
  | 'edit_emergency_contacts'
  | 'edit_phone_numbers'
  | 'edit_vehicles'
  | 'email_and_security_settings'
  | 'flexible_rent'
  | 'home_page_v2'
  | 'manage_payments_when_payments_disabled'
  | 'messages_multiple_images'
  | 'messages_send_files'
  | 'move_out_notice'
  | 'notification_preferences_page'
  | 'payment_history'
  | 'pending_payments_warning'
  | 'renewals'
  | 'rent_reminders'
  | 'renters_insurance_canopy_connect'
  | 'renters_insurance_get_started_hide_liability_amount'
  | 'renters_insurance_home'
  | 'renters_insurance_measure_one'
  | 'renters_insurance_remove_upload'
  | 'renters_insurance_single_step_buy_flow'
  | 'renters_insurance_single_step_buy_flow_wardella_plus'
  | 'renters_insurance_tpi'
  | 'renters_insurance_tpi_upload_result'
  | 'resident_messages'
  | 'save_card_from_listings'
  | 'security_deposit_alternative'
  | 'security_deposit_return'
  | 'show_licenses'
  | 'threatmetrix_android'
  | 'threatmetrix_ios'
  | 'utility_concierge_kickflip'
  | 'wallet';

type Features = readonly { id: string; enabled: boolean }[];

export const readFlags = <Flag extends string>(
  flags: readonly Flag[],
  features: Features,
): Record<Flag, boolean> =>
  Object.fromEntries(
    flags.map((flag) => [flag, features.find(({ id }) => id === flag)?.enabled ?? false]),
  ) as Record<Flag, boolean>;
