import { Button, Text } from 'design-system';
import { FormFailure } from '@/shared/forms/form-failure';
import { Page } from '@/shared/page/page';
import { LongFormFields } from '../long-form/long-form-fields';
import { useLongForm } from '../long-form/use-long-form';
import { WithSession } from '../with-session';

export default function FormInModal() {
  const { form, submit, isSending, failure, received } = useLongForm();
  return (
    <WithSession>
      <Page
        isModal
        header={{
          title: 'Move in',
          dismissType: 'icon',
          HeaderRight: (
            <Button
              type="text"
              text="Save"
              maxFontSizeMultiplier={1}
              isDisabled={isSending}
              onPress={submit}
            />
          ),
        }}
        hideFeedbackFab
      >
        <Page.ContextScrollView enabled contentContainerStyle={{ gap: 16 }}>
          <FormFailure text={failure} />
          <LongFormFields form={form} />
          <Button type="text" text="Reset" onPress={() => form.reset()} />
          {received && <Text>{`Received: ${received}`}</Text>}
        </Page.ContextScrollView>
      </Page>
    </WithSession>
  );
}
