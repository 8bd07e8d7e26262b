import { PropAccess } from "client/Scripts/Service/Constant";
import type { ById, ConfigInfo, Goods } from "client/Scripts/Store/config/ConfigInfo";

/** What a feature's `catalogue.ts` exports as `entries`. Such a file imports this one, never the whole catalogue. */
export type Entries = Partial<ConfigInfo>;

export function section<Item extends Goods>(items: Item[]): ById<Item> {
  return Object.fromEntries(items.map((entry) => [entry.id, entry]));
}

/** For 100 diamonds on every host, unless `more` says otherwise. `picture` names a flat emoji. */
export function item<More extends object = object>(
  id: number,
  name: string,
  picture: string,
  more?: More,
): Goods & More {
  const pic = icon(picture);
  const shown = { id, name, name_zh: name, pic, store_pic: pic, preview_pic: pic };
  const sold = {
    access: PropAccess.Diamond,
    price: 100,
    access_desc: "",
    payment_platform: true,
    ad_platform: true,
  };
  return Object.assign({ ...shown, ...sold }, more);
}

export function icon(name: string): string {
  return `/files/icon/${name}.png`;
}

export function animation(name: string): string {
  return `/files/animation/${name}.json`;
}

/** How something is come by: for a price, or in the way that the text tells. */
export type Offer = { coins: number } | { diamonds: number } | { earned: string };

/** Goods with pictures of their own, which their feature serves under `path`. */
export function designed(
  { id, name, offer }: { id: number; name: string; offer: Offer },
  path: string,
): Goods {
  const pic = `/files/${path}.png`;
  return { ...item(id, name, ""), pic, store_pic: pic, preview_pic: pic, ...terms(offer) };
}

function terms(offer: Offer): Pick<Goods, "access" | "price" | "access_desc"> {
  if ("coins" in offer) return { access: PropAccess.Coin, price: offer.coins };
  if ("diamonds" in offer) return { access: PropAccess.Diamond, price: offer.diamonds };
  return { access: PropAccess.Activity, price: 0, access_desc: offer.earned };
}
