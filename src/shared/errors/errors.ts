/** The base of the app's own errors. A class says which area failed; its name shows in monitoring. */
export class HearthlaneBaseError extends Error {
  override name = 'BaseError';
  // Spelled out because some callers are handed a class and make the error themselves.
  constructor(message: string, options?: { cause?: unknown }) {
    super(message, options);
  }
}

export class AnalyticsError extends HearthlaneBaseError {
  override name = 'AnalyticsError';
}
export class AsyncStorageError extends HearthlaneBaseError {
  override name = 'AsyncStorageError';
}
export class AuthError extends HearthlaneBaseError {
  override name = 'AuthError';
}
export class CookieManagerError extends HearthlaneBaseError {
  override name = 'CookieManagerError';
}
export class DeviceInfoError extends HearthlaneBaseError {
  override name = 'DeviceInfoError';
}
export class DevOnlyError extends HearthlaneBaseError {
  override name = 'DevOnlyError';
}
export class LinkingError extends HearthlaneBaseError {
  override name = 'LinkingError';
}
export class MaintenanceError extends HearthlaneBaseError {
  override name = 'MaintenanceError';
}
export class MessagesError extends HearthlaneBaseError {
  override name = 'MessagesError';
}
export class ObligoError extends HearthlaneBaseError {
  override name = 'ObligoError';
}
export class OnboardingError extends HearthlaneBaseError {
  override name = 'OnboardingError';
}
export class PaymentsError extends HearthlaneBaseError {
  override name = 'PaymentsError';
}
export class PermissionError extends HearthlaneBaseError {
  override name = 'PermissionError';
}
export class PlatformError extends HearthlaneBaseError {
  override name = 'PlatformError';
}
export class RentersInsuranceError extends HearthlaneBaseError {
  override name = 'RentersInsuranceError';
}
export class UnexpectedLiveInRouteError extends HearthlaneBaseError {
  override name = 'UnexpectedLiveInRouteError';
}
export class UpdatesError extends HearthlaneBaseError {
  override name = 'UpdatesError';
}
