/** Deletes all that pages of this origin have kept; the store of a page that has none refuses to be read. */
export const emptyStorageScript = `Promise.allSettled(
  [
    () => localStorage.clear(),
    () => sessionStorage.clear(),
    async () => {
      for (const { name } of await indexedDB.databases()) indexedDB.deleteDatabase(name);
    },
    async () => {
      for (const name of await caches.keys()) await caches.delete(name);
    },
    async () => {
      for (const worker of await navigator.serviceWorker.getRegistrations()) await worker.unregister();
    },
  ].map((part) => {
    try {
      return part();
    } catch {}
  }),
)`;
