import { useState, type ReactNode } from 'react';
import {
  FormProvider,
  useFormContext,
  useWatch,
  type FieldPath,
  type FieldPathValue,
  type FieldPathValues,
} from 'react-hook-form';
import type { ZodType } from 'zod';
import { useForm } from '@/shared/forms/use-form';
import { getBuyFlowSchema, type BuyFlowFormValues } from '../form-schemas';
import { useBuyFlow } from './buy-flow-provider';

/** The one form of the purchase: all that the resident has entered, on every screen. */
export const useBuyFlowForm = () => useFormContext<BuyFlowFormValues, unknown, BuyFlowFormValues>();

type Path = FieldPath<BuyFlowFormValues>;
type Paths = readonly Path[];
type ValueAt<Name extends Path | Paths> = Name extends Paths
  ? FieldPathValues<BuyFlowFormValues, Name>
  : FieldPathValue<BuyFlowFormValues, Name & Path>;

/** What the form holds at a path, or at each of several, also when that changes. */
export const useBuyFlowValue = <const Name extends Path | Paths>(name: Name) =>
  useWatch({ control: useBuyFlowForm().control, name: name as Path }) as ValueAt<Name>;

type BuyFlowFormProviderProps = {
  children: ReactNode;
  /** Shown until there is something to fill in. */
  fallback?: ReactNode;
};

export function BuyFlowFormProvider({ children, fallback = null }: BuyFlowFormProviderProps) {
  const [saved] = useBuyFlow();
  return saved ? <PurchaseForm saved={saved}>{children}</PurchaseForm> : fallback;
}

type PurchaseFormProps = { saved: BuyFlowFormValues; children: ReactNode };

function PurchaseForm({ saved, children }: PurchaseFormProps) {
  // Built once, so its messages stay in the language in which the purchase was opened.
  const [schema] = useState(
    () => getBuyFlowSchema() as ZodType<BuyFlowFormValues, BuyFlowFormValues>,
  );
  const form = useForm<BuyFlowFormValues>({ schema, defaultValues: saved });
  return <FormProvider {...form}>{children}</FormProvider>;
}
