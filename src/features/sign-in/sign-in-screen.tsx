import { Link } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Linking, Pressable, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StyleSheet } from 'react-native-unistyles';
import { AlertBanner, Button, Progress, Text, TextLink } from 'design-system';
import { useIsOffline } from '@/shared/hooks/use-is-offline';
import { Datadog } from '@/shared/monitoring/datadog';
import { useOpenUrl } from '@/shared/navigation/use-open-url';
import { Head } from '@/shared/page/head';
import { ResideskAppIcon } from '@/shared/page/residesk-app-icon';
import { AuthContext } from '@/shared/session/auth-context';
import {
  authErrorSelector,
  isResumingSelector,
  isSignInReadySelector,
  isSigningInSelector,
  isWaitingForServiceSelector,
} from '@/shared/session/selectors';
import { useBaseUrl } from '@/shared/session/session-hooks';
import { askToSignOut } from './ask-to-sign-out';
import { BackendUrlEditor } from './backend-url-editor';
import { signInSettings } from './sign-in-settings';

const PRESSES_BEFORE_EDITOR = 10;

/** Where a resident who isn't signed in starts. The password is asked for by the identity service. */
export function SignIn() {
  const { t } = useTranslation('common');
  const { top } = useSafeAreaInsets();
  const [settings] = useState(signInSettings);
  const [iconPresses, setIconPresses] = useState(0);
  const sessionUrl = useBaseUrl();
  const [url, setUrl] = useState(sessionUrl);
  const showsEditor = iconPresses > PRESSES_BEFORE_EDITOR || settings.alwaysShowsBackendUrl;

  return (
    <View style={styles.screen}>
      <Head title={t('auth.title')} />
      <ScrollView
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content(top)}
      >
        <View style={styles.center}>
          <View style={styles.header}>
            <Pressable
              testID="honey-pot"
              onPress={() => setIconPresses((presses) => presses + 1)}
              style={styles.icon}
              {...(!settings.isIconAccessible && hiddenFromAssistance)}
            >
              <ResideskAppIcon width="100%" borderRadius={8} />
            </Pressable>
            <Text
              type="display-large"
              role="heading"
              maxFontSizeMultiplier={2}
              // When texts are large, this one word would be wider than a small phone.
              numberOfLines={1}
              adjustsFontSizeToFit
              isCentred
            >
              {t('auth.title')}
            </Text>
          </View>
          {showsEditor && <BackendUrlEditor url={url} onChangeUrl={setUrl} />}
          <LogIn isDisabled={url !== sessionUrl} webSignInUrl={settings.webSignInUrl} />
        </View>
        <Footer />
      </ScrollView>
    </View>
  );
}

function LogIn({ isDisabled, webSignInUrl }: { isDisabled: boolean; webSignInUrl: string }) {
  const { t } = useTranslation(['common', 'residesk']);
  const actor = AuthContext.useActorRef();
  const isReady = AuthContext.useSelector(isSignInReadySelector);
  const isSigningIn = AuthContext.useSelector(isSigningInSelector);
  const isWaiting = AuthContext.useSelector(isWaitingForServiceSelector);
  const isResuming = AuthContext.useSelector(isResumingSelector);
  const isOffline = useIsOffline();
  const authError = AuthContext.useSelector(authErrorSelector);
  const hasNoBrowser = authError === 'auth.cantOpenBrowserError';

  const signIn = () => {
    try {
      actor.send({ type: 'SIGN_IN' });
    } catch (error) {
      Datadog.addError(new Error('Failed to sign in'), { error });
    }
  };
  return (
    <View style={styles.logIn}>
      {!isResuming && (
        <Button
          text={t('auth.signIn')}
          trackingId="sign-in-button"
          isDisabled={isSigningIn || isDisabled || !isReady}
          onPress={signIn}
        />
      )}
      {isWaiting && (
        <>
          <AlertBanner
            intent="info"
            text={t(
              isOffline
                ? 'residesk:genericErrors.noInternetError.popupMessage'
                : 'residesk:genericErrors.fullscreenErrors.generic.message',
            )}
            action={{
              text: t('loadFailure.retry'),
              trackingId: 'sign-in-try-again',
              onPress: () => actor.send({ type: 'TRY_AGAIN' }),
            }}
          />
          <Progress type="linear" indeterminate aria-label={t('loading')} />
        </>
      )}
      {isResuming && (
        <Button
          type="text-destructive"
          text={t('auth.logOut.confirm')}
          trackingId="sign-in-logout"
          onPress={() => void askToSignOut()}
        />
      )}
      {authError && (
        <AlertBanner
          text={t(authError)}
          {...(hasNoBrowser && {
            linkLength: 'long',
            action: {
              text: t('auth.signInOnWeb'),
              trackingId: 'android-no-browser-supported-cta-button',
              // Opens in the phone's browser, since none can show a page over the app.
              onPress: () =>
                void Linking.openURL(webSignInUrl).catch((error: unknown) =>
                  Datadog.addError(error, { message: `Error opening ${webSignInUrl}` }),
                ),
            },
          })}
        />
      )}
    </View>
  );
}

function Footer() {
  const { t } = useTranslation('common', { keyPrefix: 'footer' });
  const { openUrl } = useOpenUrl();
  const look = { type: 'body-small', maxFontSizeMultiplier: 1.5 } as const;
  return (
    <View style={styles.footer}>
      <TextLink {...look} trackingId="privacy-notice" onPress={() => openUrl('/privacy')}>
        {t('privacy')}
      </TextLink>
      <Link href="/about" asChild>
        <TextLink {...look} trackingId="about-app">
          {t('about')}
        </TextLink>
      </Link>
      <TextLink {...look} trackingId="terms-of-service" onPress={() => openUrl('/terms')}>
        {t('terms')}
      </TextLink>
    </View>
  );
}

const hiddenFromAssistance = {
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  focusable: false,
  tabIndex: -1,
} as const;

const styles = StyleSheet.create((theme, runtime) => ({
  screen: { flex: 1, backgroundColor: theme.colors.surface },
  content: (topInset: number) => ({
    flexGrow: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 512,
    paddingHorizontal: theme.spacing.lg,
    paddingTop: topInset + theme.spacing.lg,
    paddingBottom: runtime.insets.bottom || theme.spacing.md,
    gap: theme.spacing.lg,
  }),
  center: { flexGrow: 1, justifyContent: 'center', gap: theme.spacing.md },
  header: { alignItems: 'center', gap: theme.spacing.lg, marginBottom: theme.spacing.lg },
  icon: { width: '100%', maxWidth: 180 },
  logIn: { gap: theme.spacing.md },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: theme.spacing.xs,
  },
}));
