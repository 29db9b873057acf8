// Parts that only the app's builds for other systems fill in. The shell calls them in their places, and on
// Android nothing comes of it.

type SessionReplayClient = { restart(): void; identify(userId: string): void };

/** Session replay. */
export const FullStoryConfig = {
  configure: (_callback: (client: SessionReplayClient) => void): void => {},
};

/** Some systems keep an app's secrets when it is removed; a new installation must not find them. */
export const clearSecureStoreOnFirstLaunch = async (): Promise<void> => {};

export const FavIcon = (_props: { isResidesk?: boolean }) => null;

/** The browser's bar above a web site. */
export const StatusBarColor = (_props: { statusBarColor: string }) => null;

/** Sign-in data that a web address carries. */
export const useAuthInfoFromNavigation = (): void => {};

export const useNavigationDevTools = (): void => {};

/** A text that a build for residents must not hold. */
export const DEV_ONLY_CANARY = '';

/** Paying with the phone's own wallet. */
export const ApplePayButton = (_props: { onPress: () => void }) => null;
export const useIsApplePaySetUp = (): boolean => false;
