/** A browser copies no picked file, and its own cache is its own matter. */
export const removeTemporaryFiles = async (): Promise<void> => {};
