import { useState } from 'react';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import {
  AlertBanner,
  AppletStatus,
  Button,
  IconButton,
  IconWithNotificationBadge,
  NotificationBadge,
  PortalSnackbar,
  ProgressStepper,
  Snackbar,
  SNACKBAR_DURATION,
  StatusBadge,
  Text,
  Tooltip,
} from 'design-system';
import { Example, Examples, Row } from '../examples';

const badgeTypes = ['success', 'error', 'warning', 'neutral', 'tertiary'] as const;
const action = { text: 'Undo', onPress: () => {} };

export default function Feedback() {
  const [isSaved, setIsSaved] = useState(false);
  return (
    <Examples title="Feedback">
      <Example title="Banners">
        <AlertBanner text="Your request was cancelled." showCloseIcon />
        <AlertBanner
          intent="warning"
          icon="alert-outline"
          text="A payment is still under way."
          action={{ text: 'View', onPress: () => {} }}
        />
        <AlertBanner
          intent="info"
          icon="information-outline"
          text="Your lease asks for insurance from the day you move in."
          action={{ text: 'Read what the lease asks for', onPress: () => {} }}
          linkLength="long"
          showCloseIcon
        />
      </Example>
      <Example title="Messages that pass">
        <View style={styles.stage}>
          <Snackbar visible text="Your changes are saved." showCloseIcon />
        </View>
        <View style={styles.stage}>
          <Snackbar visible text="The file is gone." action={action} />
        </View>
        <View style={styles.stage}>
          <Snackbar visible type="error" text="Your changes could not be saved." showCloseIcon />
        </View>
        <Button text="Save" type="outlined" onPress={() => setIsSaved(true)} />
      </Example>
      <Example title="Badges">
        <Row>
          <StatusBadge label="Plain" />
          {badgeTypes.map((type) => (
            <StatusBadge key={type} type={type} label={type} />
          ))}
          <StatusBadge type="success" icon="check" label="Save 10%" />
        </Row>
        <Row>
          <NotificationBadge label={3} />
          <NotificationBadge label={128} />
          <IconWithNotificationBadge name="message-outline" visible />
          <IconButton
            aria-label="Messages, new"
            icon={(drawing) => (
              <IconWithNotificationBadge
                {...drawing}
                name="forum-outline"
                visible
                badgeOffset={{ top: -4, horizontal: 2 }}
              />
            )}
          />
        </Row>
      </Example>
      <Example title="How a request stands">
        <Row>
          <AppletStatus icon="check" label="Done" intent="positive" />
          <AppletStatus icon="close" label="Cancelled" intent="error" />
          <AppletStatus icon="clock-outline" label="Waiting for a part" intent="warning" />
          <AppletStatus icon="pencil" label="Draft" intent="neutral" />
        </Row>
      </Example>
      <Example title="Steps">
        <ProgressStepper numSteps={7} currentStep={2} />
        <ProgressStepper numSteps={4} currentStep={4} currentStepLabel="Coverage" />
      </Example>
      <Example title="Hints">
        <Tooltip text="Touch long, or point here">
          <Text>A text with a hint</Text>
        </Tooltip>
      </Example>
      <PortalSnackbar
        visible={isSaved}
        text="Your changes are saved."
        duration={SNACKBAR_DURATION.short}
        onDismiss={() => setIsSaved(false)}
      />
    </Examples>
  );
}

const styles = StyleSheet.create({ stage: { height: 88 } });
