/*
 * Lists the card skins as catalogue items, built from the designs shared with the client. The
 * pictures, sound and film they point to are made under the same ids in served.ts.
 */
import { designs } from "client/games/CardSkin/Scripts/designs";
import { CardTitle } from "client/Scripts/Service/Constant";
import { designed, section, type Entries, type Offer } from "server/features/config/items";

/** Each card has a skin for coins and one for diamonds. Its third one is dearer still. */
const offers: Offer[] = [{ coins: 18_000 }, { diamonds: 288 }, { diamonds: 520 }];

export const entries: Entries = {
  game_card: section(
    designs.map((design) => {
      const { id, name, type, tone } = design;
      // A skin's place among those of its card type decides its price: 18,000 coins, then 288
      // diamonds, then 520. Reordering the designs changes prices, and a type can have three skins
      // at most.
      const offer = offers[designs.filter((other) => other.type === type).indexOf(design)]!;
      return {
        ...designed({ id, name, offer }, `card-skin/${id}`),
        access_desc: `【${CardTitle[type]}】的专属牌面、动效和音效`,
        extra: {
          audio_url: `/files/card-skin/${id}.mp3`,
          big_pic: `/files/card-skin/${id}-big.png`,
          preview_frame_color: tone.light,
          preview_mp4: `/files/media/card-skin/${id}.mp4`,
        },
      };
    }),
  ),
};
