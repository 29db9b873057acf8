import { ActionSheet, ButtonFooter, Text, type SheetProps } from 'design-system';
import type { LongSheetName } from './sheets';

/** More than fits: the content scrolls, the button stays. */
export const LongSheet = ({ payload, hide }: SheetProps<typeof LongSheetName>) => (
  <ActionSheet
    aria-label="House rules"
    footer={
      <ButtonFooter>
        <ButtonFooter.Button text="I agree" onPress={() => hide('agreed')} />
      </ButtonFooter>
    }
  >
    <Text type="title-large">House rules</Text>
    {Array.from({ length: payload.rules }, (_, index) => (
      <Text key={index}>{`${index + 1}. Be kind to the people next door.`}</Text>
    ))}
  </ActionSheet>
);
