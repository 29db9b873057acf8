import type { Routes } from './http.ts';

export class FileStorage {
  clear() {}
  routes: Routes = {};
}
