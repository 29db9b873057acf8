import { Answers } from './answers.ts';
import { IdentityService } from './identity-service.ts';
import { RequestRecord } from './request-record.ts';
import { Residents } from './state.ts';
import { FileStorage } from './file-storage.ts';

/** What the stand-in servers of one address share. */
export type Servers = {
  residents: Residents;
  identity: IdentityService;
  storage: FileStorage;
  answers: Answers;
  requests: RequestRecord;
};

export async function createServers(): Promise<Servers> {
  const residents = new Residents();
  return {
    residents,
    identity: await IdentityService.create(residents),
    storage: new FileStorage(),
    answers: new Answers(),
    requests: new RequestRecord(),
  };
}
