/*
 * Names the pictures and serves each under its file name, with routes built at load from the same
 * table. The file itself is read anew at each request.
 */
import { readFileSync } from 'node:fs';
import { send, type Routes } from '../http.ts';

/** The pictures of this folder, with their BlurHash placeholders. */
export const pictures = {
  courtyard: { fileName: 'courtyard.jpg', blurHash: 'LKKKG.xZ9sof}xj[=|oLuOR,NakC' },
  dog: { fileName: 'dog.jpg', blurHash: 'LfOMg2a$tRt7_NafozofNba}Vray' },
  keys: { fileName: 'keys.jpg', blurHash: 'LbN+zwx^ivi^~po#M|RPROR5kCoz' },
  livingRoom: { fileName: 'living-room.jpg', blurHash: 'LqNdBkozV@V??wS5t7xY-BWCo1xa' },
  parcels: { fileName: 'parcels.jpg', blurHash: 'LoJ[6G}@bHNe.7t7WBWB%LSNazoJ' },
  sink: { fileName: 'sink.jpg', blurHash: 'LRKw@1ay~Vxt?bofM|WC~qozRjRj' },
  thermostat: { fileName: 'thermostat.jpg', blurHash: 'LuNJ|2%L~pt7%Lf6ayfR?aj]IUay' },
};
export type PictureName = keyof typeof pictures;

/**
 * An entry added above gets its route here, as courtyard gets GET /pictures/courtyard.jpg. A
 * browser may keep a picture for an hour, so a changed file can show late.
 */
export const pictureRoutes: Routes = Object.fromEntries(
  Object.values(pictures).map(({ fileName }) => [
    `GET /pictures/${fileName}`,
    (exchange) =>
      send(exchange, 200, readFileSync(new URL(fileName, import.meta.url)), {
        'Content-Type': 'image/jpeg',
        'Cache-Control': 'max-age=3600',
      }),
  ]),
);
