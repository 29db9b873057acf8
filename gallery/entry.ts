import '@expo/metro-runtime';
import { App } from 'expo-router/build/qualified-entry';
import { renderRootComponent } from 'expo-router/build/renderRootComponent';
import { initThemeStyles } from 'design-system/theme/init-theme-styles';
import { initializeLocalization } from '@/shared/localization/i18n';
import { texts } from '@/start-up/texts';

// First: a style sheet that loads earlier has no theme.
initThemeStyles();
initializeLocalization(texts);
renderRootComponent(App);
