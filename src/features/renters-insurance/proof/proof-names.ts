/** The step of an upload to which a state or a failure belongs. */
export const TPIStep = {
  FilePicker: 'FilePicker',
  Upload: 'Upload',
  CreateSmartScan: 'CreateSmartScan',
  SmartScan: 'SmartScan',
} as const;
export type TPIStep = (typeof TPIStep)[keyof typeof TPIStep];

/** The screens of an upload, as its events and its feedback name them. */
export const TPIUploadScreen = {
  GET_STARTED: 'get-started',
  INSTRUCTIONS: 'instructions',
  WAITING_TOO_LONG: 'waiting-too-long',
  VALID_RESULT: 'valid-result',
} as const;
export type TPIUploadScreen = (typeof TPIUploadScreen)[keyof typeof TPIUploadScreen];

/** The message of the error for a document that the server won't take for a policy. */
export const TPI_INVALID_DOCUMENT_ERROR = 'tpi_invalid_document';

export const CanopyConnectWidgetEvent = {
  AUTHENTICATION_SUCCESS: 'AUTHENTICATION_SUCCESS',
  CONSENT_SUBMITTED: 'CONSENT_SUBMITTED',
  CREDS_SUBMITTED: 'CREDS_SUBMITTED',
  DOCUMENTS_SUBMITTED: 'DOCUMENTS_SUBMITTED',
  INSURER_SELECTED: 'INSURER_SELECTED',
  LOAD: 'LOAD',
  MFA_SUBMITTED: 'MFA_SUBMITTED',
} as const;
export type CanopyConnectWidgetEvent =
  (typeof CanopyConnectWidgetEvent)[keyof typeof CanopyConnectWidgetEvent];

export const MeasureOneWidgetEvent = {
  ADDITIONAL_CREDENTIALS_INVALID: 'additionalCredentialsInvalid',
  ADDITIONAL_CREDENTIALS_PROVIDED: 'additionalCredentialsProvided',
  ADDITIONAL_CREDENTIALS_REQUIRED: 'additionalCredentialsRequired',
  CONSENT_STATUS_CHANGED: 'consentStatusChanged',
  CREDENTIALS_NOT_OBTAINED: 'credentialsNotObtained',
  DATASOURCE_CLASSIFIED: 'datasourceClassified',
  DATASOURCE_CONNECTED: 'datasourceConnected',
  DATASOURCE_NOT_SUPPORTED: 'datasourceNotSupported',
  DATASOURCE_UNAVAILABLE: 'datasourceUnavailable',
  ERROR: 'error',
  EXIT_REQUESTED: 'exitRequested',
  FORGET_USERNAME_PASSWORD: 'forgetUsernamePassword',
  INVALID_CREDENTIALS: 'invalidCredentials',
  ITEMS_CREATED: 'itemsCreated',
  LOAD: 'load',
  LOGIN_ATTEMPTED: 'loginAttempted',
  TOKEN_EXPIRED: 'tokenExpired',
} as const;
export type MeasureOneWidgetEvent =
  (typeof MeasureOneWidgetEvent)[keyof typeof MeasureOneWidgetEvent];
