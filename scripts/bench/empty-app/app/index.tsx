import { Text } from 'react-native';

/** What the real app's start is measured against: the least that a router can show. */
export default () => <Text role="button">Log in</Text>;
