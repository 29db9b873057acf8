/**
 * What libraries bring along and nothing here uses: half a megabyte. Released apps go without it.
 * Whoever needs one of the `names` is told so by lint, and takes its part off this list.
 */
export const unusedParts: Record<
  string,
  {
    /** By the names under which the library imports them itself. */
    parts: string[];
    /** How what the app could import of them begins. None: the library offers nothing of them. */
    names: string[];
  }
> = {
  '@datadog/mobile-react-native': { parts: ['@datadog/flagging-core'], names: ['DdFlags'] },
  'expo-auth-session': {
    parts: ['./AuthRequestHooks', './AuthSession', './Discovery'],
    names: [
      ...['dismiss', 'fetchDiscovery', 'getDefaultReturnUrl', 'getRedirectUrl', 'issuerWith'],
      ...['loadAsync', 'makeRedirectUri', 'resolveDiscovery', 'use'],
    ],
  },
  // Functions that only throw.
  'expo-file-system': { parts: ['./legacyWarnings'], names: [] },
  'expo-notifications': {
    parts: [
      './DevicePushTokenAutoRegistration.fx',
      './getExpoPushTokenAsync',
      './topicSubscription',
    ],
    names: ['getExpoPushToken', 'setAutoServerRegistration', 'subscribeTo', 'unsubscribeFrom'],
  },
  'react-i18next': {
    parts: ['./IcuTrans', './IcuTransWithoutContext', './useSSR', './withSSR'],
    names: ['IcuTrans', 'useSSR', 'withSSR'],
  },
  'react-native-gesture-handler': {
    parts: [
      './components',
      './components/GestureButtons',
      './components/GestureComponents',
      './components/Pressable',
      './components/touchables',
      './handlers/createNativeWrapper',
    ],
    names: [
      ...['BaseButton', 'BorderlessButton', 'FlatList', 'Legacy', 'Pressable', 'RawButton'],
      ...['RectButton', 'RefreshControl', 'ScrollView', 'Switch', 'TextInput', 'Touchable'],
      'legacy_',
    ],
  },
  'react-native-keyboard-controller': {
    parts: ['./KeyboardEffects', './KeyboardToolbar', './compat', './views'],
    names: [
      ...['DefaultKeyboardToolbar', 'KeyboardEffects', 'KeyboardExtender', 'KeyboardState'],
      ...['KeyboardToolbar', 'OverKeyboard', 'useAnimatedKeyboard'],
    ],
  },
  'react-native-reanimated': {
    parts: [
      ...['./Bounce', './Flip', './Lightspeed', './Pinwheel', './Roll', './Rotate', './Stretch'],
      './Zoom',
      'react-native-reanimated/scripts/validate-worklets-version',
    ],
    names: ['Bounce', 'Flip', 'LightSpeed', 'Pinwheel', 'Roll', 'Rotate', 'Stretch', 'Zoom'],
  },
  'react-native-unistyles': {
    parts: ['./server'],
    names: ['getServer', 'hydrateServer', 'resetServer', 'useServer'],
  },
  uuid: {
    parts: ['./v1', './v1ToV6', './v3', './v5', './v6', './v6ToV1', './v7'],
    names: ['v1', 'v3', 'v5', 'v6', 'v7'],
  },
  zod: {
    parts: [
      ...['./compile', './deep-partial', './from-json-schema', './json-schema-generator'],
      ...['./json-schema-processors', './to-json-schema'],
      ...['../core/json-schema-processors', '../core/to-json-schema'],
    ],
    names: ['compile', 'deepPartial', 'fromJSONSchema', 'toJSONSchema'],
  },
};
