declare const carries: unique symbol;

/** The id of a sheet. It also says what the sheet is shown with, and what it gives back. */
export type SheetId<Payload = undefined, Result = undefined> = string & {
  readonly [carries]: { payload: Payload; result: Result };
};

/** `sheetId<Payload, Result>('remove-payment-method')`; without types the sheet takes nothing. */
export const sheetId = <Payload = undefined, Result = undefined>(id: string) =>
  id as SheetId<Payload, Result>;

export type PayloadOf<Id> = Id extends SheetId<infer Payload, infer _Result> ? Payload : never;
export type ResultOf<Id> = Id extends SheetId<infer _Payload, infer Result> ? Result : never;
