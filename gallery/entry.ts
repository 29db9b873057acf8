import '@expo/metro-runtime';
import { App } from 'expo-router/build/qualified-entry';
import { renderRootComponent } from 'expo-router/build/renderRootComponent';
import { provideSheets } from 'design-system/sheet/registered-sheets';
import { initThemeStyles } from 'design-system/theme/init-theme-styles';
import { initializeLocalization } from '@/shared/localization/i18n';
import { texts } from '@/start-up/texts';
import { gallerySheets } from './sheets/sheets';

// First: a style sheet that loads earlier has no theme.
initThemeStyles();
initializeLocalization(texts);
provideSheets(() => gallerySheets);
renderRootComponent(App);
