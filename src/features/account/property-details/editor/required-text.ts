import { z } from 'zod';

/** A text that says something. It stays as it was typed, with the blanks around it. */
export const requiredText = (message: string) =>
  z.string().refine((text) => text.trim() !== '', message);
