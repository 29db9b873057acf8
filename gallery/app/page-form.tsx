import { ButtonFooter, TextField } from 'design-system';
import { useState } from 'react';
import { Page } from '@/shared/page/page';
import { WithSession } from '../with-session';

const labels = ['Street', 'Apartment', 'City', 'State', 'ZIP code', 'Country', 'Phone', 'E-mail'];

/** The keyboard never covers the field that has the focus. */
export default function FormPage() {
  const [values, setValues] = useState<Record<string, string>>({});
  return (
    <WithSession>
      <Page
        header={{ title: 'Forwarding address' }}
        keyboard={{ enabled: true }}
        hideFeedbackFab
        listStyles={{ contentContainerStyle: { gap: 16 } }}
      >
        {labels.map((label) => (
          <TextField
            key={label}
            label={label}
            value={values[label] ?? ''}
            onChangeText={(text) => setValues({ ...values, [label]: text })}
          />
        ))}
        <ButtonFooter.Button type="filled" text="Save" onPress={() => {}} />
      </Page>
    </WithSession>
  );
}
