import { App } from 'expo-router/build/qualified-entry';

export const RootApp = () => <App />;
