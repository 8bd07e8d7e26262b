/**
 * Names the party backdrops and derives their image paths; each name needs a full picture and a
 * `-small` one.
 */
const captions = { stars: "星空", beach: "海滩", forest: "森林", blossom: "樱花" };

export type Backdrop = keyof typeof captions;

export function backdrop(name: Backdrop): string {
  return `/files/party/${name}.png`;
}

/** What an owner can choose from. */
export const backdrops = Object.entries(captions).map(([name, caption]) => ({
  name: caption,
  img: backdrop(name as Backdrop),
  thumbnail: `/files/party/${name}-small.png`,
}));
