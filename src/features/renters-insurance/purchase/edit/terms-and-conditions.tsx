/*
 * Shows the terms that belong to the chosen quote, payment plan and state. The form and the quote
 * supply the variables for the text, and a skeleton stands in until it arrives.
 */
import { SkeletonText } from 'design-system';
import { useTranslation } from 'react-i18next';
import { Markdown } from '../../coverage/controls/markdown';
import { useBuyFlowValue } from '../flow/buy-flow-form';
import { ProductInfoProvider } from '../product/product-info';
import { BuyFlowModalName } from '../purchase-names';
import { useChosenQuote } from '../quotes/use-quotes';
import { toTermsVariables, useTermsAndConditions } from '../quotes/use-terms-and-conditions';
import { EditScreen } from './edit-screen';

/** What the resident agrees to by buying what is chosen. */
export function TermsAndConditionsRoute() {
  const { t } = useTranslation('rentersInsurance');
  return (
    <EditScreen
      title={t('steps.termsAndConditions.title')}
      stepName={BuyFlowModalName.TermsAndConditions}
      hasHorizontalRule
    >
      <ProductInfoProvider>
        <Terms />
      </ProductInfoProvider>
    </EditScreen>
  );
}

/**
 * Apart from the route, because it has to be rendered inside `ProductInfoProvider`.
 */
function Terms() {
  const [plan, state = ''] = useBuyFlowValue(['policy.paymentPlan', 'property.address.state']);
  const quote = useChosenQuote();
  // Without a quote, the hook gets that missing value instead of variables. An undefined text
  // means the skeleton, whereas an empty one would be rendered as it is.
  const text = useTermsAndConditions(quote && toTermsVariables(quote, plan, state));
  return text === undefined ? (
    <SkeletonText lines={20} />
  ) : (
    <Markdown type="title-small">{text}</Markdown>
  );
}
