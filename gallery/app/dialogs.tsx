/*
 * Shows dialogs of several kinds, each opened by a button of the same name. One state holds the
 * name of the open dialog, so at most one is visible, and they share one way to close. Three come
 * from a table; the other three are written out, because they hold a progress mark, a select or a
 * message that works with the page's own state.
 */
import { useState } from 'react';
import {
  Button,
  Dialog,
  DropdownSelect,
  PortalSnackbar,
  Progress,
  Text,
  type DialogProps,
} from 'design-system';
import { Example, Examples } from '../examples';

/**
 * The key is the button's text and also the value that opens the dialog, so a new entry here
 * brings both. The long text has forty rules, numbered from 1, to show content taller than a
 * window.
 */
const dialogs: Record<string, DialogProps> = {
  Confirmation: {
    headerTitle: 'Skip this task?',
    description: 'You can come back to it before your move-in date.',
    actions: [
      { label: 'Skip', type: 'text-destructive', trackingId: 'skip' },
      { label: 'Cancel', trackingId: 'cancel' },
    ],
  },
  Information: {
    dismissable: true,
    headerTitle: 'Charge details',
    headerIcon: 'information-outline',
    children: <Text>Rent for January, due on the first of the month.</Text>,
    actions: [{ label: 'Done', type: 'filled' }],
  },
  'Long text': {
    dismissable: true,
    headerTitle: 'House rules',
    children: Array.from({ length: 40 }, (_, rule) => (
      <Text key={rule}>Rule {rule + 1}: quiet hours are from ten at night to seven.</Text>
    )),
    actions: [{ label: 'Accept' }, { label: 'Decline' }, { label: 'Ask a question' }],
  },
};

const states = [
  { value: 'OR', label: 'Oregon' },
  { value: 'WA', label: 'Washington' },
];

export default function Dialogs() {
  // Undefined when nothing is open. For the dialogs outside the table the name is written twice,
  // in the button and in `visible`, and the two must match or the button opens nothing.
  const [open, setOpen] = useState<string>();
  // Kept in the page and not in the dialog, so the chosen state is still there when the dialog is
  // opened again.
  const [state, setState] = useState('OR');
  // Separate from `open`, because both show at once: "Copy" has `disableDismiss`, so its dialog
  // stays while the snackbar appears. Setting it back to false on dismissal lets the next "Copy"
  // show the message again.
  const [isCopied, setIsCopied] = useState(false);
  const close = () => setOpen(undefined);
  return (
    <Examples title="Dialogs">
      <Example title="Dialogs">
        {Object.keys(dialogs).map((name) => (
          <Button key={name} type="outlined" text={name} onPress={() => setOpen(name)} />
        ))}
        <Button type="outlined" text="Waiting" onPress={() => setOpen('Waiting')} />
        <Button type="outlined" text="Choice inside" onPress={() => setOpen('Choice inside')} />
        <Button type="outlined" text="Message above" onPress={() => setOpen('Message above')} />
      </Example>

      {Object.entries(dialogs).map(([name, props]) => (
        <Dialog key={name} {...props} visible={open === name} onDismiss={close} testID="dialog" />
      ))}
      <Dialog visible={open === 'Waiting'} dismissable onDismiss={close} aria-label="Please wait">
        <Progress type="circular" indeterminate />
        <Text type="title-medium" style={{ textAlign: 'center' }}>
          Saving your answers
        </Text>
      </Dialog>
      <Dialog
        visible={open === 'Choice inside'}
        dismissable
        onDismiss={close}
        headerTitle="Your state"
        actions={[{ label: 'Done' }]}
      >
        <DropdownSelect
          label="State"
          labelBackgroundColor="containerLowest"
          value={state}
          onValueChange={setState}
          displayLabelKey="label"
          items={states}
        />
      </Dialog>
      <Dialog
        visible={open === 'Message above'}
        dismissable
        onDismiss={close}
        headerTitle="About this app"
        description="Version 1.0.0"
        actions={[
          { label: 'Close' },
          { label: 'Copy', disableDismiss: true, onPress: () => setIsCopied(true) },
        ]}
      />
      <PortalSnackbar
        visible={isCopied}
        text="Copied"
        duration={5000}
        showCloseIcon
        onDismiss={() => setIsCopied(false)}
      />
    </Examples>
  );
}
