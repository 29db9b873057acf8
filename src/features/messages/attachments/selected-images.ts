import { createStore, type StoreApi } from 'zustand';
import { swallowErrors } from 'design-system';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import type { SelectedImage } from './selected-image';

/** It waits with the draft of its conversation, also while another page is in front. */
type WaitingImage = SelectedImage & { draftId: string };

const KEY = 'message-images';
let store: StoreApi<{ images: readonly WaitingImage[] }> | undefined;

/** The pictures of all composers. Those that are uploaded outlive the app. */
export const imageStore = () => (store ??= createStore(() => ({ images: readKept() })));

function readKept(): WaitingImage[] {
  ResidentStorer.onClear(() => store?.setState({ images: [] }));
  try {
    const kept: WaitingImage[] = JSON.parse(ResidentStorer.getItem(KEY) ?? '[]');
    // The picked files themselves may be gone.
    return kept.map(({ copy, ...image }) => ({ ...image, uri: copy ?? image.uri }));
  } catch {
    return [];
  }
}

const keep = swallowErrors((images: readonly WaitingImage[]) => {
  const uploaded = images.filter(({ uploadStatus }) => uploadStatus === 'success');
  if (uploaded.length > 0) ResidentStorer.setItem(KEY, JSON.stringify(uploaded));
  else ResidentStorer.removeItem(KEY);
});

function write(images: readonly WaitingImage[]) {
  imageStore().setState({ images });
  keep(images);
}

const allImages = () => imageStore().getState().images;

export const addImages = (draftId: string, images: readonly SelectedImage[]) =>
  write([...allImages(), ...images.map((image) => ({ ...image, draftId }))]);

export const hasImage = (id: string) => allImages().some((image) => image.id === id);

export const updateImage = (id: string, changes: Partial<SelectedImage>) =>
  write(allImages().map((image) => (image.id === id ? { ...image, ...changes } : image)));

export const removeImage = (id: string) => write(allImages().filter((image) => image.id !== id));

/** The first message has made its conversation: what was picked since goes on in that one. */
export const moveImages = (draftId: string, nextId: string) =>
  write(
    allImages().map((image) => (image.draftId === draftId ? { ...image, draftId: nextId } : image)),
  );
