import ActionSheet, { SheetManager, SheetProvider } from 'react-native-actions-sheet';

// Not straight from the index: that would load the library with the package.
export { ActionSheet, SheetManager, SheetProvider };
