import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Applet, Card, Divider, Progress, Skeleton, SkeletonText, Text } from 'design-system';
import { Example, Examples, Row } from '../examples';

export default function ProgressAndCards() {
  return (
    <Examples title="Progress and cards">
      <Example title="Bars">
        <Progress aria-label="Nothing done" />
        <Progress progress={0.6} aria-label="Download" />
        <Progress indeterminate aria-label="Loading" />
      </Example>
      <Example title="Rings">
        <Row>
          <Progress type="circular" progress={0.5} aria-label="Half done" />
          <Progress type="circular" indeterminate aria-label="Loading" />
          <Progress type="circular" indeterminate radius={12} aria-label="Loading in a row" />
          <Progress
            type="circular"
            indeterminate
            radius={20}
            strokeWidth={3}
            aria-label="Loading a picture"
          />
        </Row>
      </Example>
      <Example title="Cards">
        <Card title="Balance" leadingIcon="cash-multiple">
          <Text>$1,250.00 is due on January 1.</Text>
        </Card>
        <Applet href="/" header="Payments" icon="cash-multiple" trackingId="payments-applet">
          <Divider />
          <View style={styles.summary}>
            <Text>Nothing is due.</Text>
          </View>
        </Applet>
        <Card padding="none">
          <View style={styles.band} />
        </Card>
      </Example>
      <Example title="Content that loads">
        <Row>
          <Skeleton variant="circle" style={styles.portrait} />
          <Skeleton variant="rounded" style={styles.picture} />
          <Skeleton variant="rectangle" style={styles.picture} />
        </Row>
        <SkeletonText lines={3} />
        <SkeletonText type="headline" size="small" />
        <SkeletonText isLoading={false}>
          <Text>Here it is.</Text>
        </SkeletonText>
      </Example>
      <Example title="Lines">
        <Divider />
        <Divider type="inset" />
        <Divider type="middle-inset" />
        <View style={styles.beside}>
          <Text>Left</Text>
          <Divider vertical />
          <Text>Right</Text>
        </View>
      </Example>
    </Examples>
  );
}

const styles = StyleSheet.create((theme) => ({
  summary: { padding: theme.spacing.md },
  band: { height: 48, backgroundColor: theme.colors.primaryContainer },
  portrait: { width: 48, height: 48 },
  picture: { width: 96, height: 48 },
  beside: { flexDirection: 'row', gap: theme.spacing.sm },
}));
