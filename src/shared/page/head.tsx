export type HeadProps = { title: string };

/** The document's title. A phone has no document. */
export const Head = (_props: HeadProps) => null;
