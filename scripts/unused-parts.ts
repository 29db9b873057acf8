const svgFilters = [
  ...['FeBlend', 'FeColorMatrix', 'FeComponentTransfer', 'FeComponentTransferFunction'],
  ...['FeComposite', 'FeConvolveMatrix', 'FeDiffuseLighting', 'FeDisplacementMap'],
  ...['FeDistantLight', 'FeDropShadow', 'FeFlood', 'FeGaussianBlur', 'FeImage', 'FeMerge'],
  ...['FeMergeNode', 'FeMorphology', 'FeOffset', 'FePointLight', 'FeSpecularLighting'],
  ...['FeSpotLight', 'FeTile', 'FeTurbulence', 'Filter'],
];

/**
 * What libraries bring along and nothing here uses: almost a megabyte. Released apps go without it.
 * Whoever needs one of the `names` is told so by lint, and takes its part off this list.
 */
export const unusedParts: Record<
  string,
  {
    /** By the names under which the library imports them itself. */
    parts: string[];
    /** These are of use in a browser alone: phones go without them. */
    partsForBrowsers?: string[];
    /** How what the app could import of them begins. None: the library offers nothing of them. */
    names: string[];
  }
> = {
  '@datadog/mobile-react-native': {
    parts: [
      ...['./flags/DdFlags', './flags/configuration', './flags/rumIntegration'],
      // The app itself says what is pressed.
      './rum/instrumentation/interactionTracking/DdBabelInteractionTracking',
      './rum/instrumentation/interactionTracking/DdRumUserInteractionTracking',
      './rum/instrumentation/interactionTracking/ddBabelUtils',
      './config/FileBasedConfiguration',
      './sdk/DatadogProvider/DatadogProvider',
      './trace/DdTrace',
    ],
    names: ['DatadogProvider', 'DdFlags', 'DdTrace', 'FileBased', 'configuration'],
  },
  '@react-native/virtualized-lists': {
    parts: ['./Lists/VirtualizedSectionList'],
    names: ['VirtualizedSectionList'],
  },
  '@snowplow/react-native-tracker': {
    parts: ['./web_view_interface'],
    names: ['getWebViewCallback'],
  },
  expo: { parts: ['./TextDecoderStream'], names: [] },
  'expo-auth-session': {
    parts: ['./AuthRequestHooks', './AuthSession', './Discovery'],
    names: [
      ...['dismiss', 'fetchDiscovery', 'getDefaultReturnUrl', 'getRedirectUrl', 'issuerWith'],
      ...['loadAsync', 'makeRedirectUri', 'resolveDiscovery', 'use'],
    ],
  },
  // Functions that only throw.
  'expo-file-system': { parts: ['./legacyWarnings'], names: [] },
  'expo-image': {
    parts: ['./ImageBackground', './useImage'],
    names: ['ImageBackground', 'useImage'],
  },
  'expo-notifications': {
    parts: [
      './DevicePushTokenAutoRegistration.fx',
      './getExpoPushTokenAsync',
      './topicSubscription',
      ...['./getPresentedNotificationsAsync', './getNotificationChannelAsync'],
      ...['get', 'set', 'delete'].map((verb) => `./${verb}NotificationChannelGroupAsync`),
      ...['./getNotificationChannelGroupsAsync', './getBadgeCountAsync', './setBadgeCountAsync'],
      ...['./getAllScheduledNotificationsAsync', './cancelScheduledNotificationAsync'],
      ...['./cancelAllScheduledNotificationsAsync', './getNextTriggerDateAsync'],
      ...['./getNotificationCategoriesAsync', './setNotificationCategoryAsync'],
      ...['./deleteNotificationCategoryAsync', './useLastNotificationResponse'],
      ...['./registerTaskAsync', './unregisterTaskAsync'],
    ],
    names: [
      ...['getExpoPushToken', 'setAutoServerRegistration', 'subscribeTo', 'unsubscribeFrom'],
      ...['getPresented', 'getNotificationChannelAsync', '\\w+(ChannelGroup|BadgeCount|Categor)'],
      ...['getAllScheduled', 'cancel', 'getNextTrigger', 'useLastNotification', 'registerTask'],
      ...['unregisterTask', 'BackgroundNotificationTask'],
    ],
  },
  // Bars of buttons in a header or below a screen, a second kind of stack, drawers, tabs that the system
  // draws, pages of its own, and notes for whoever develops: those alone would bring its tabs.
  'expo-router': {
    parts: [
      ...['./layouts/experimental-stack', './stack-utils/toolbar/StackToolbar', './toolbar'],
      ...['./layouts/Tabs', './views/Sitemap', './views/Unmatched', './views/useSitemap'],
      ...['./Toast', './views/ErrorBoundary', './DrawerRouter', './utils/optionsIconConverter'],
      ...['./Badge', './Lazy', './MissingIcon', './ResourceSavingView'],
    ],
    // On a phone, the system draws a page's header.
    partsForBrowsers: [
      ...['./Header/Header', './Header/HeaderBackButton', './Header/HeaderBackground'],
      ...['./Header/HeaderButton', './Background', './Button', './PlatformPressable'],
      './Label/Label',
    ],
    names: [
      ...['ErrorBoundary$', 'ExperimentalStack', 'Sitemap', 'Tabs', 'Unmatched', 'useSitemap'],
      ...[
        'Badge',
        'Drawer',
        'Header$',
        'HeaderBack(Button|ground)',
        'Lazy',
        'MissingIcon',
        'NativeTabs',
      ],
      ...[
        'ResourceSavingView',
        'HeaderButton',
        'Background',
        'Button',
        'PlatformPressable',
        'Label',
      ],
    ],
  },
  'micro-rsa-dsa-dh': {
    parts: ['@noble/hashes/legacy', '@noble/hashes/sha3'],
    names: ['PKCS1_SHA1', 'PKCS1_SHA3'],
  },
  'react-i18next': {
    parts: ['./IcuTrans', './IcuTransWithoutContext', './useSSR', './withSSR'],
    names: ['IcuTrans', 'useSSR', 'withSSR'],
  },
  'react-native': {
    parts: [
      './Libraries/Components/Button',
      './Libraries/Components/DrawerAndroid/DrawerLayoutAndroid',
      './Libraries/Components/Keyboard/KeyboardAvoidingView',
      ...['', 'Highlight', 'NativeFeedback', 'Opacity', 'WithoutFeedback'].map(
        (kind) => `./Libraries/Components/Touchable/Touchable${kind}`,
      ),
      './Libraries/PushNotificationIOS/PushNotificationIOS',
      ...['./Libraries/Lists/SectionList', '../../Lists/SectionList'],
      './Libraries/Lists/VirtualizedSectionList',
      './src/private/components/virtualview/VirtualView',
      ...['Virtual', 'VirtualCollectionView', 'column/VirtualColumn', 'row/VirtualRow'].map(
        (name) => `./src/private/components/virtualcollection/${name}`,
      ),
      // For engines without generators.
      'regenerator-runtime/runtime',
    ],
    names: [
      ...['Button$', 'DrawerLayoutAndroid', 'KeyboardAvoidingView', 'PushNotificationIOS'],
      ...['SectionList', 'Touchable', 'VirtualView', 'VirtualizedSectionList', 'unstable_'],
    ],
  },
  'react-native-gesture-handler': {
    parts: [
      './components',
      './components/GestureButtons',
      './components/GestureComponents',
      './components/Pressable',
      './components/Text',
      './components/touchables',
      './handlers/createNativeWrapper',
      './handlers/gestures/gestureObjects',
      '../../handlers/gestures/GestureDetector',
      ...['fling', 'hover', 'longPress', 'manual', 'pinch', 'rotation', 'tap'].map(
        (kind) => `./${kind}/use${kind[0]!.toUpperCase()}${kind.slice(1)}Gesture`,
      ),
    ],
    // Each was a component of its own, before the hooks. In a browser, files of the same names do the work.
    partsForBrowsers: [
      'Fling',
      'ForceTouch',
      'LongPress',
      'NativeView',
      'Pan',
      'Pinch',
      'Rotation',
      'Tap',
    ].map((kind) => `./handlers/${kind}GestureHandler`),
    names: [
      ...['BaseButton', 'BorderlessButton', 'FlatList', 'Legacy', 'Pressable', 'RawButton'],
      ...['RectButton', 'RefreshControl', 'ScrollView', 'Switch', 'TextInput', 'Touchable'],
      ...['Gesture$', 'Text$', 'legacy_', '\\w+GestureHandler$'],
      'use(Fling|Hover|LongPress|Manual|Pinch|Rotation|Tap)Gesture',
    ],
  },
  'react-native-keyboard-controller': {
    parts: ['./KeyboardEffects', './KeyboardToolbar', './compat', './views'],
    names: [
      ...['DefaultKeyboardToolbar', 'KeyboardEffects', 'KeyboardExtender', 'KeyboardState'],
      ...['KeyboardToolbar', 'OverKeyboard', 'useAnimatedKeyboard'],
    ],
  },
  // For animations that use the phone's own objects.
  'react-native-nitro-modules': { parts: ['react-native-worklets'], names: [] },
  'react-native-reanimated': {
    parts: [
      ...['./Bounce', './Flip', './Lightspeed', './Pinwheel', './Roll', './Rotate', './Stretch'],
      ...['./Zoom', './CurvedTransition', './EntryExitTransition', './FadingTransition'],
      ...['./JumpingTransition', './SequencedTransition', './screenTransition', './Keyframe'],
      ...['./clamp', './decay', './interpolateColor', './useAnimatedSensor', './jestUtils'],
      './backgroundImage',
      './component/PerformanceMonitor',
      ...['./useFrameCallback', './useTimestamp'],
      'react-native-reanimated/scripts/validate-worklets-version',
    ],
    partsForBrowsers: ['./js-reanimated'],
    names: [
      ...['Bounce', 'Flip', 'LightSpeed', 'Pinwheel', 'Roll', 'Rotate', 'Stretch', 'Zoom'],
      ...['CurvedTransition', 'EntryExitTransition', 'FadingTransition', 'JumpingTransition'],
      ...['SequencedTransition', 'ScreenTransition', 'finishScreen', 'startScreen', 'Keyframe'],
      ...['withClamp', 'withDecay', 'ColorSpace', 'interpolateColor', 'useInterpolateConfig'],
      ...['useAnimatedSensor', 'PerformanceMonitor', 'getAnimatedStyle'],
      ...['useFrameCallback', 'useTimestamp'],
    ],
  },
  // Tabs that the system draws.
  'react-native-screens': { parts: ['./components/tabs'], names: ['Tabs'] },
  'react-native-svg': {
    parts: [
      ...['./deprecated', './fabric', './utils/fetchData', './xml'],
      // For a whole drawing that is transformed by a text.
      './transformToRn',
      ...['Text', 'TextPath', 'TSpan'].map((name) => `./elements/${name}`),
      ...svgFilters.map((name) => `./elements/filters/${name}`),
    ],
    names: [
      ...['Fe[A-Z]', 'Filter', 'LocalSvg', 'RNSVG', 'SvgAst', 'SvgCss', 'SvgFrom', 'SvgUri'],
      ...['SvgWith', 'SvgXml', 'TSpan', 'Text', 'WithLocalSvg'],
    ],
  },
  'react-native-unistyles': {
    parts: ['./server'],
    names: ['getServer', 'hydrateServer', 'resetServer', 'useServer'],
  },
  // For animations that themselves send requests.
  'react-native-worklets': { parts: ['../networking/install'], names: [] },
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
