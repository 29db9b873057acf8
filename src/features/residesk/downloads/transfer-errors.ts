import { i18n } from '@/shared/localization/i18n';
import type { en } from '../texts/en';

/** What monitoring is told of a server's answer. */
type Metadata = { network: { headers: Record<string, string>; statusCode?: number } };

/** Its name is the key under which the texts say what has happened. */
abstract class FailedStep extends Error {
  abstract override name: keyof typeof en.fileTransfer.errors;

  constructor(
    message: string,
    readonly metadata?: Metadata,
  ) {
    super(message);
  }
}

/** The portal doesn't let the resident in. */
export class AuthenticationError extends FailedStep {
  override name = 'AuthenticationError' as const;
}
/** The portal is open for another home, whose file might come in place of this one. */
export class OtherHomeError extends FailedStep {
  override name = 'OtherHomeError' as const;
}
/** The server brings no file. */
export class TransferError extends FailedStep {
  override name = 'TransferError' as const;
}
/** The phone doesn't take the file. */
export class FileSystemError extends FailedStep {
  override name = 'FileSystemError' as const;
}
/** Nobody knows what kind of file it is, or how to show it. */
export class UnsupportedFileError extends FailedStep {
  override name = 'UnsupportedFileError' as const;
}

/** What the resident reads about it. */
export function getTransferErrorStrings(error: unknown): { title: string; body: string } {
  const kind = error instanceof FailedStep ? error.name : 'default';
  return i18n.t(`fileTransfer.errors.${kind}`, { ns: 'residesk', returnObjects: true });
}
