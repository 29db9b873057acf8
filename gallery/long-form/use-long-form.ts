/*
 * Keeps a form with its zod schema, its empty values and a pretended server. A submit runs through
 * useSubmit into a handler that waits 400 milliseconds and then gives back either a failure text
 * or undefined. On success the values are kept as JSON in received, which the caller can watch to
 * learn that the form went through.
 */
import { useState } from 'react';
import { z } from 'zod';
import { useForm } from '@/shared/forms/use-form';
import { useSubmit } from '@/shared/forms/use-submit';

const schema = z.object({
  name: z.string().trim().min(1, 'Enter a name'),
  phone: z.string().length(10, 'Enter a 10-digit phone number'),
  state: z.string().min(1, 'Choose a state'),
  postalCode: z.string().regex(/^\d{5}$/, 'Enter a 5-digit ZIP code'),
  owner: z.string().min(1, 'Say who pays'),
  plan: z.string().min(1, 'Choose a plan'),
  room: z.string().min(1, 'Choose a room'),
  days: z.array(z.string()).min(1, 'Choose a day or more'),
  moveIn: z.date('Enter a date').optional(),
  notes: z.string(),
  terms: z.boolean().refine(Boolean, 'Agree to the terms to go on'),
});

const empty = {
  name: '',
  phone: '',
  state: '',
  postalCode: '',
  owner: '',
  plan: '',
  room: '',
  days: [],
  notes: '',
  terms: false,
};

/** A form with many kinds of fields, and a server that takes every second try. */
export const useLongForm = () => {
  const form = useForm({ schema, defaultValues: empty });
  const [tries, setTries] = useState(0);
  const [received, setReceived] = useState<string>();

  const submission = useSubmit(form, async (values) => {
    await new Promise((resolve) => setTimeout(resolve, 400));
    setTries(tries + 1);
    // Here tries is still the count from before this attempt, as setTries only changes the next
    // render: 0 fails, 1 succeeds, 2 fails again.
    if (tries % 2 === 0) return 'The manager is away. Please try again.';
    setReceived(JSON.stringify(values));
    return undefined;
  });
  return { form, ...submission, received };
};

export type LongForm = ReturnType<typeof useLongForm>['form'];

export type LongFormValues = z.input<typeof schema>;
