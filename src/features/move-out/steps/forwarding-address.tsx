import { RadioGroup, RadioItem } from 'design-system';
import { useState } from 'react';
import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { waitFor } from 'xstate';
import { FormFailure } from '@/shared/forms/form-failure';
import { PostalAddressFields } from '@/shared/forms/postal-address-fields';
import { checkFields } from '@/shared/forms/use-submit';
import { useIsOffline } from '@/shared/hooks/use-is-offline';
import { emptyAddress, regionItems } from '@/shared/localization/countries';
import type { MoveOutForm } from '../move-out-form-schema';
import { useMoveOutRouter } from '../move-out-router-context';
import { PageHeader } from '../page-header';
import { useValidator } from '../use-validator';

/** Where mail should follow the resident, if they know that yet. */
export function ForwardingAddress() {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut.forwardingAddress' });
  const { t: tCommon } = useTranslation('common');
  const form = useFormContext<MoveOutForm>();
  const [isKnown, setIsKnown] = useState(true);
  const { router, context } = useMoveOutRouter();
  const isOffline = useIsOffline();
  useValidator(async () => {
    if (isKnown && !(await checkFields(form, 'forwardingAddress'))) return false;
    // It says which step comes next. Whoever closes the request meanwhile goes nowhere.
    return waitFor(router, (state) => state.context.isSdrEnabled !== undefined).then(
      () => true,
      () => false,
    );
  });

  const choose = (answer: string) => {
    setIsKnown(answer === 'y');
    if (answer === 'n') {
      form.resetField('forwardingAddress', { defaultValue: emptyAddress });
    }
  };
  const field = (name: keyof MoveOutForm['forwardingAddress'], trackingId: string) =>
    ({ name: `forwardingAddress.${name}`, label: t(name), trackingId }) as const;
  return (
    <>
      <PageHeader title={t('title')} description={t('prompt')} />
      <RadioGroup value={isKnown ? 'y' : 'n'} onChange={choose} aria-label={t('prompt')}>
        <RadioItem value="y" trackingId="move-out-fowarding-address-known">
          {t('yes')}
        </RadioItem>
        <RadioItem value="n" trackingId="move-out-fowarding-address-unknown">
          {t('no')}
        </RadioItem>
      </RadioGroup>
      {isKnown && (
        <PostalAddressFields<MoveOutForm>
          address1={{ ...field('address1', 'move-out-address-1'), isRequired: true }}
          address2={field('address2', 'move-out-address-2')}
          city={{ ...field('city', 'move-out-city'), isRequired: true }}
          state={{
            ...field('state', 'move-out-state'),
            items: [...regionItems('US'), ...regionItems('CA')],
            displayLabelKey: 'value',
          }}
          postalCode={{ ...field('postalCode', 'move-out-postal-code'), isRequired: true }}
          country={{ ...field('country', 'move-out-country'), isRequired: true }}
        />
      )}
      <FormFailure
        text={context.isValidating && isOffline ? tCommon('loadFailure.noNetwork') : undefined}
      />
    </>
  );
}
