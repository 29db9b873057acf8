/** The same in every language. */
export const SUBMISSION_ERROR = 'Something went wrong. Please try again';
