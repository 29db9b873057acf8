/** The steps of the purchase wizard in their order, as its routes and the saved purchase name them. */
export const BuyFlowStepName = {
  PropertyInformation: 'property-information',
  PolicyholderDetails: 'policyholder-details',
  AdditionalOccupantsCovered: 'additional-occupants-covered',
  CoverageDetails: 'coverage-details',
  CoverageDate: 'coverage-date',
  PaymentPlanDetails: 'payment-plan-details',
  PaymentInformation: 'payment-information',
  Confirmation: 'confirmation',
  Feedback: 'feedback',
} as const;
export type BuyFlowStepName = (typeof BuyFlowStepName)[keyof typeof BuyFlowStepName];

/** The policy is bought: what follows is no step of a purchase any more. */
export const isFinished = (name?: string) =>
  name === BuyFlowStepName.Confirmation || name === BuyFlowStepName.Feedback;

/** The dialogs and information pages that the purchase opens above its steps. */
export const BuyFlowModalName = {
  PropertyInformationEdit: 'property-information-edit',
  PolicyholderDetailsEdit: 'policyholder-details-edit',
  AdditionalOccupantsCoveredEdit: 'additional-occupants-covered-edit',
  AdditionalResidentsEdit: 'additional-residents-edit',
  BillingAddressEdit: 'billing-address-edit',
  CoveragePlanEdit: 'coverage-plan-edit',
  InsuredDetailsEdit: 'insured-details-edit',
  PolicySummary: 'policy-summary',
  TermsAndConditions: 'terms-and-conditions',
} as const;
export type BuyFlowModalName = (typeof BuyFlowModalName)[keyof typeof BuyFlowModalName];

/** What the purchase says about an address that the server has checked. */
export const AddressDialogType = {
  /** The server knows a right version of an address that it didn't accept. */
  CorrectionDialog: 'correction',
  /** The server knows a more exact version of an address that it accepted. */
  SuggestionDialog: 'suggestion',
  ErrorDialog: 'error',
  None: 'none',
} as const;
export type AddressDialogType = (typeof AddressDialogType)[keyof typeof AddressDialogType];

export const PaymentPlan = { Annual: 'Annual', Monthly: 'Monthly' } as const;
export type PaymentPlan = (typeof PaymentPlan)[keyof typeof PaymentPlan];

/** A card's brand as the policy is bought with it, by the name that the checkout page reports. */
export const CCType = {
  visa: 'Visa',
  amex: 'AMEX',
  discover: 'Discover',
  mastercard: 'Mastercard',
} as const;
export type CCType = (typeof CCType)[keyof typeof CCType];

/** What the card's page is reported to have done. */
export const WidgetEvent = {
  WIDGET_LOADED: 'widget_loaded',
  WIDGET_ERROR: 'widget_error',
  TOKEN_INITIATED: 'token_generation_initiated',
  TOKEN_COMPLETED: 'token_generation_completed',
  TOKEN_FAILED: 'token_generation_failed',
} as const;
export type WidgetEvent = (typeof WidgetEvent)[keyof typeof WidgetEvent];
