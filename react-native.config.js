// The app loads the icons' font by itself, for the browser too. Their library would pack it once more.
module.exports = {
  dependencies: {
    '@react-native-vector-icons/material-design-icons': { platforms: { android: null } },
  },
};
