import '@expo/metro-runtime';
import { renderRootComponent } from 'expo-router/build/renderRootComponent';
import { initializeDatadog } from '@/shared/monitoring/initialize-datadog';
import { RootApp } from './root-app';

// The order matters: monitoring sees every failure of what follows.
initializeDatadog();
renderRootComponent(RootApp);
