import { Button, Text } from 'design-system';
import { FormFailure } from '@/shared/forms/form-failure';
import { Page } from '@/shared/page/page';
import { LongFormFields } from '../long-form/long-form-fields';
import { useLongForm } from '../long-form/use-long-form';
import { WithSession } from '../with-session';

export default function FormInPage() {
  const { form, submit, isSending, failure, received } = useLongForm();
  return (
    <WithSession>
      <Page
        header={{ title: 'Move in' }}
        keyboard={{ enabled: true }}
        hideFeedbackFab
        listStyles={{ contentContainerStyle: { gap: 16 } }}
      >
        <FormFailure text={failure} />
        <LongFormFields form={form} />
        <Button text="Save" isDisabled={isSending} onPress={submit} />
        <Button type="text" text="Reset" onPress={() => form.reset()} />
        {received && <Text>{`Received: ${received}`}</Text>}
      </Page>
    </WithSession>
  );
}
