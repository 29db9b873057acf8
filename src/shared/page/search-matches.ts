const MOST_MATCHES = 5;

/** The texts to show for what was typed: all of them for nothing, else the first that contain it. */
export const matchesOf = (texts: string[], query: string) => {
  if (!query) return texts;
  const sought = query.toLowerCase();
  return texts.filter((text) => text.toLowerCase().includes(sought)).slice(0, MOST_MATCHES);
};
