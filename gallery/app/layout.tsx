import { StyleSheet } from 'react-native-unistyles';
import { Card, Column, LayoutContainer, Text } from 'design-system';
import { Example, Examples } from '../examples';

export default function Layout() {
  return (
    <Examples title="Layout">
      <Example title="Columns">
        <LayoutContainer breakpoint="_xl_nav" testID="columns">
          <Column>
            <Card>
              <Text>First column</Text>
            </Card>
          </Column>
          <Column>
            <Card>
              <Text>Second column: beside the first from 1440 on</Text>
            </Card>
          </Column>
        </LayoutContainer>
      </Example>
      <Example title="Values by width">
        <Card style={styles.box} testID="box">
          <Text>Wider margins from 600 on, and again from 1440 on</Text>
        </Card>
      </Example>
    </Examples>
  );
}

const styles = StyleSheet.create((theme) => ({
  box: {
    marginHorizontal: {
      xs: theme.spacing.none,
      _sm_nav: theme.spacing.md,
      lg: theme.spacing.xxl,
      _xl_nav: theme.spacing.lg,
    },
    transform: [{ translateY: { xxs: 0, _sm_nav: 4 } }],
  },
}));
