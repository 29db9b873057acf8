import { useTranslation } from 'react-i18next';
import type { ZodType } from 'zod';
import { BuyFlowAlertBanner } from '../controls/buy-flow-alert-banner';
import { useSetBuyFlowNavigationDisabled } from '../flow/navigation-lock';
import { useCreateBuyFlowValidationErrorEvent } from '../flow/use-create-buy-flow-validation-error-event';

type InvalidDetailsProps = {
  /** What the step shows. The purchase's own schema lets it pass even when it is invalid. */
  data: object;
  schema: ZodType;
  /** What else is wrong with it. */
  otherFault?: string;
};

/** Says when the saved details are invalid, and disables "Next" until they are corrected. */
export function InvalidDetails({ data, schema, otherFault }: InvalidDetailsProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'errors.validation' });
  const invalid = !schema.safeParse(data).success;
  const message = t('invalidInitData');
  const fault = invalid ? message : otherFault;
  useSetBuyFlowNavigationDisabled(fault !== undefined);
  useCreateBuyFlowValidationErrorEvent({ data, invalid, message });
  return fault && <BuyFlowAlertBanner text={fault} />;
}
