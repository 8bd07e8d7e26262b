import { animation, designed, section, type Entries } from "server/features/config/items";
import { gifts } from "./designs";

const GIFT_SOUND = "/files/media/upload/act_get_reward.mp3";

export const entries: Entries = {
  gift: section(
    gifts.map((gift) => ({
      ...designed(gift, `gift/${gift.id}`),
      ...{ charm: gift.charm, order: gift.id, tag: "", shop_gift: false },
      // Prizes are sent only from the backpack, so the panel's shelves must not list them.
      ...("earned" in gift.offer && { payment_platform: false, ad_platform: false }),
      nums: gift.more?.broadcast ? [1] : [520, 66, 10, 1],
      ...(gift.show && { cartoon: animation(`gift-${gift.mark}`), audio: GIFT_SOUND }),
      ...(gift.notice && { desc_img: `/files/gift/${gift.id}-notice.png` }),
      ...gift.more,
    })),
  ),
};
