interface Page {
  /** By address; null for one that did not come. */
  picturesAhead?: Map<string, Promise<ImageBitmap | null>>;
}

/** A picture that the page has fetched while the game's scripts travelled. It is handed over once. */
export async function pictureAhead(address: string): Promise<ImageBitmap | null> {
  const { picturesAhead } = globalThis as Page;
  const arriving = picturesAhead?.get(address);
  picturesAhead?.delete(address);
  return arriving ?? null;
}
