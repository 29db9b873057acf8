import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../sandbox/testing/test-sandbox';
import { FileUploadStep, type UploadFile } from './upload-file';
import { uploadFiles } from './upload-files';

const sandbox = testSandbox();

async function signIn() {
  const { client, requestsFor } = await signedInClient(sandbox);
  const countRequests = async () => [
    (await requestsFor('createFileUploadBatch')).length,
    (await sandbox.requests()).filter(({ path }) => path === '/storage').length,
    (await requestsFor('completeFileUploadBatch')).length,
  ];
  return { api: { client, residencyId: 'residency-living-in' }, countRequests };
}

const proof = (id: string, change: Partial<UploadFile> = {}): UploadFile => ({
  clientGeneratedUuid: id,
  contentType: 'application/pdf',
  fileName: `${id}.pdf`,
  fileSize: 5,
  fileUri: `file:///${id}.pdf`,
  file: new File([`About ${id}`], `${id}.pdf`),
  ...change,
});
const summary = (files: UploadFile[]) =>
  Object.fromEntries(
    files.map(({ clientGeneratedUuid: id, continueFromStep, errorType }) => [
      id,
      errorType ? [continueFromStep, ...errorType] : continueFromStep,
    ]),
  );

it('sends only the file that failed again, from the step where it stopped', async () => {
  const { api, countRequests } = await signIn();
  await sandbox.answer({ field: '/storage', answer: { status: 503 }, times: 1 });
  const first = await uploadFiles(api, [proof('one'), proof('two'), proof('three')]);
  expect(first.allSuccess).toBe(false);
  const { Upload, Done } = FileUploadStep;
  const steps = Object.values(summary(first.completedFileUploads));
  expect(steps).toEqual([Done, Done, [Upload, 'UploadS3ResponseInvalid']]);
  expect(await countRequests()).toEqual([1, 3, 1]);

  const second = await uploadFiles(api, first.completedFileUploads, 2);
  expect(second.allSuccess).toBe(true);
  expect(await countRequests()).toEqual([1, 4, 2]);

  const sent = (await sandbox.requests()).find(({ path }) => path === '/storage');
  expect(sent).toMatchObject({ body: expect.stringMatching(/filename="\w+\.pdf"/) });
});

it('gives each file that the API refuses its reasons, and lets the others pass', async () => {
  const { api } = await signIn();
  const heavy = proof('heavy', { file: undefined, fileSize: 11 * 1024 * 1024 });
  const { completedFileUploads, allSuccess } = await uploadFiles(api, [heavy, proof('light')]);
  expect(allSuccess).toBe(false);
  expect(summary(completedFileUploads)).toEqual({
    heavy: [FileUploadStep.Create, 'CreateFileSizeTooLarge'],
    light: FileUploadStep.Done,
  });

  const problem = { __typename: 'FileUploadFieldsProblem', message: '', errorCodes: ['1234'] };
  const fileUploads = [
    { clientGeneratedUuid: 'nobody', uploadFields: problem },
    { clientGeneratedUuid: 'odd', uploadFields: problem },
  ];
  const data = { fileUploads };
  await sandbox.answer({ field: 'createFileUploadBatch', answer: { data }, times: 1 });
  const odd = await uploadFiles(api, [proof('forgotten'), proof('odd')]);
  expect(summary(odd.completedFileUploads)).toEqual({
    odd: [FileUploadStep.Create, 'CreateGenericValidationError'],
    forgotten: [FileUploadStep.Create, 'CreateUnexpectedError'],
  });
});

it('asks for a new place when the old one has expired', async () => {
  const { api, countRequests } = await signIn();
  await sandbox.answer({ field: '/storage', answer: { status: 403 }, times: 2 });
  const early = await uploadFiles(api, [proof('late')]);
  expect(summary(early.completedFileUploads)).toEqual({
    late: [FileUploadStep.Upload, 'UploadS3ResponseInvalid'],
  });
  const anHourLater = early.completedFileUploads.map((file) => ({
    ...file,
    s3PolicyStaleAt: new Date(),
  }));
  expect((await uploadFiles(api, anHourLater, 1)).allSuccess).toBe(true);
  expect(await countRequests()).toEqual([2, 3, 1]);
});

it.each([
  ['createFileUploadBatch', FileUploadStep.Create, 'Create'],
  ['completeFileUploadBatch', FileUploadStep.Complete, 'Complete'],
])('keeps every file of a refused %s', async (field, step, area) => {
  const { api } = await signIn();
  const answers = [
    [{ problem: 'FileUploadMaxFilesExceededProblem' }, 'FileUploadMaxFilesExceededProblem'],
    [{ problem: 'BrandNewProblem' }, 'UnknownProblem'],
    [{ data: null }, 'UnexpectedError'],
    [{ error: 'UNKNOWN_ERROR' }, 'GraphQLError'],
    [{ none: 'before' as const }, 'GraphQLError'],
  ] as const;
  for (const [answer, error] of answers) {
    await sandbox.answer({ field, answer, times: 1 });
    const { completedFileUploads } = await uploadFiles(api, [proof('one'), proof('two')]);
    const failure = [step, area + error];
    expect(summary(completedFileUploads)).toEqual({ one: failure, two: failure });
  }
});
