import { HearthlaneBaseError } from '@/shared/errors/errors';

export class WebViewError extends HearthlaneBaseError {
  override name = 'WebViewError';
}
