import { ActionSheet, ListItemV2, Text } from 'design-system';

/** The smallest sheet: only its content is written. */
export const HelpSheet = () => (
  <ActionSheet aria-label="Help">
    <Text type="title-large">Have a question?</Text>
    <ListItemV2
      title="Call us"
      body="M-F 4AM - 8PM PST"
      leadingElement="message-outline"
      role="link"
    />
    <Text color="onSurfaceVariant">Send a message at any time.</Text>
  </ActionSheet>
);
