import { mkdirSync, mkdtempSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { takePendingPictures } from './pending-pictures';

// The phone's library, over the files of this computer.
jest.mock('expo-file-system', () => {
  const fs = jest.requireActual('node:fs');
  class File {}
  const fileAt = (folder: string) => (name: string) => {
    const { size, mtimeMs } = fs.statSync(`${folder}/${name}`);
    const file = { uri: `${folder}/${name}`, name, size, modificationTime: mtimeMs };
    return Object.assign(new File(), file);
  };
  const Directory = function (...parts: string[]) {
    const folder = parts.join('/');
    return {
      exists: fs.existsSync(folder),
      list: () => fs.readdirSync(folder).map(fileAt(folder)),
    };
  };
  return { File, Directory, Paths: { cache: '' } };
});

test('a photo is found that the camera took while the system ended the app', async () => {
  const { Paths } = jest.requireMock('expo-file-system');
  Paths.cache = mkdtempSync(path.join(tmpdir(), 'phone-'));
  expect(await takePendingPictures(0)).toEqual([]);

  const asked = Date.now();
  mkdirSync(`${Paths.cache}/ImagePicker`);
  const leave = (name: string, text: string, secondsLater: number) => {
    writeFileSync(`${Paths.cache}/ImagePicker/${name}`, text);
    const time = asked / 1_000 + secondsLater;
    utimesSync(`${Paths.cache}/ImagePicker/${name}`, time, time);
  };
  leave('sent-before.jpeg', 'another photo', -60);
  leave('closed-without-a-photo.jpeg', '', 1);
  leave('taken.jpeg', 'photo', 20);
  expect(await takePendingPictures(asked)).toEqual([
    {
      uri: `${Paths.cache}/ImagePicker/taken.jpeg`,
      fileName: 'taken.jpeg',
      fileSize: 5,
      mimeType: 'image/jpeg',
    },
  ]);
});
