/** As the platform has it. The style library's form would load every kind of list for the first title. */
export { Animated } from 'react-native';
