/*
 * Defines the treasure boxes, those opened with keys and those bought with team coins, and turns
 * their prizes into what players are shown. The lists are the single source: the draws weigh their
 * chances, `chancesOf` displays the same numbers, and the pictures are drawn from `look`.
 * `describe` supplies the name and image of a reward both for the displayed chances and for a
 * prize just drawn.
 */
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import type { TreasureChance } from "client/Scripts/Store/config/ConfigInfo";
import { goods } from "server/economy/rewards";
import { frames, scenes } from "server/features/dress/designs";
import { gifts } from "server/features/gifts/designs";
import type { Color } from "tools/art/kit";

export interface Prize {
  /** Of a fragment, `num` counts the fragments. */
  reward: ActReward;
  /**
   * With this set, a draw adds pieces of the item to the wardrobe instead of granting the item
   * itself.
   */
  isFragment?: boolean;
  /** Percent; those of a box make 100. */
  chance: number;
}

export interface Box {
  id: number;
  name: string;
  desc: string;
  /** Of one draw: keys, or team coins. */
  price: number;
  look: [wood: Color, fittings: Color, mark: string];
  /** It is offered until the week ends. */
  isWeekly?: boolean;
  prizes: Prize[];
}

/**
 * The chance comes first so that the columns below are easy to add up. Raising one means lowering
 * another, since `chancesOf` divides by a fixed 100 and not by the sum.
 */
const prize = (chance: number, reward: ActReward): Prize => ({ chance, reward });
/**
 * Only type and id are taken from the reward, which names the item to be pieced together; any
 * `days` it has are dropped. `fragments(30, goods.avatarBox(3009), 2)` is thus a 30% chance of two
 * pieces of frame 3009.
 */
const fragments = (chance: number, { type, id }: ActReward, num: number): Prize => ({
  chance,
  reward: { type, id, num },
  isFragment: true,
});

export const keyBoxes: Box[] = [
  {
    id: 1,
    name: "冰雪宝箱",
    desc: "限定动态头像框「冰雪奇境」",
    price: 12,
    look: ["blue", "white", "snowflake"],
    isWeekly: true,
    prizes: [
      prize(0.5, goods.avatarBox(3009)),
      prize(4.5, goods.avatarBox(3009, 7)),
      fragments(30, goods.avatarBox(3009), 2),
      prize(5, goods.scene(4002, 7)),
      prize(10, goods.giftCard(2010)),
      prize(50, goods.coins(800)),
    ],
  },
  {
    id: 2,
    name: "茶屋宝箱",
    desc: "集碎片，换永久场景「午后茶屋」",
    price: 6,
    look: ["red", "yellow", "teapot"],
    prizes: [
      prize(0.5, goods.scene(4005)),
      prize(4.5, goods.scene(4005, 3)),
      fragments(30, goods.scene(4005), 1),
      prize(10, goods.diamonds(20)),
      prize(15, goods.giftCard(2004)),
      prize(40, goods.coins(400)),
    ],
  },
  {
    id: 3,
    name: "幸运木箱",
    desc: "一把钥匙，试试手气",
    price: 1,
    look: ["brown", "yellow", "four-leaf-clover"],
    prizes: [
      prize(2, goods.avatarBox(3010, 3)),
      fragments(10, goods.avatarBox(3010), 1),
      prize(3, goods.keys(5)),
      prize(25, goods.giftCard(2001)),
      prize(10, goods.coins(200)),
      prize(50, goods.coins(60)),
    ],
  },
];

/**
 * The ids must differ from those of `keyBoxes`, because the pictures of both lists are stored
 * under the id alone.
 */
export const teamBoxes: Box[] = [
  {
    id: 101,
    name: "战队补给箱",
    desc: "",
    price: 20,
    look: ["green", "grey", "shield"],
    prizes: [
      prize(5, goods.avatarBox(3008, 3)),
      prize(15, goods.keys(2)),
      prize(30, goods.giftCard(2001, 2)),
      prize(50, goods.coins(200)),
    ],
  },
  {
    id: 102,
    name: "战队荣耀箱",
    desc: "",
    price: 100,
    look: ["purple", "yellow", "crossed-swords"],
    prizes: [
      prize(5, goods.avatarBox(3005, 7)),
      prize(10, goods.scene(4003, 7)),
      fragments(25, goods.avatarBox(3010), 3),
      prize(20, goods.diamonds(20)),
      prize(40, goods.coins(1000)),
    ],
  },
  {
    id: 103,
    name: "战队传奇箱",
    desc: "",
    price: 300,
    look: ["red", "yellow", "crown"],
    prizes: [
      prize(2, goods.avatarBox(3005)),
      prize(13, goods.scene(4003, 30)),
      prize(20, goods.giftCard(2005)),
      prize(25, goods.keys(30)),
      prize(40, goods.coins(3000)),
    ],
  },
];

export const boxPicture = ({ id }: Box, state: "closed" | "open") => `/files/treasure/${id}-${state}.png`;

export function describe({ type, id }: ActReward): { name: string; image: string } {
  if (type === RewardType.Coin) return { name: "金币", image: "/files/store/coins.png" };
  if (type === RewardType.Diamond) return { name: "钻石", image: "/files/store/diamond.png" };
  if (type === RewardType.TreasureBoxKey) return { name: "钥匙", image: "/files/store/key.png" };
  // Whatever is not a coin, diamond, key or gift card is looked for among frames and scenes.
  // Frames are searched first, so a scene must not reuse a frame's id.
  const [folder, designs] =
    type === RewardType.GiftCard ? ["gift", gifts] : ["dress", [...frames, ...scenes]];
  // An id without a design throws here, so a prize needs its design before it can go into a box.
  return { name: designs.find((design) => design.id === id)!.name, image: `/files/${folder}/${id}.png` };
}

/**
 * A number takes precedence over days: `num` 800 reads "x800", 7 days without a number read "7天",
 * and a reward with neither reads "永久". The chance becomes a fraction, so 0.5 percent is sent as
 * 0.005.
 */
export function chancesOf({ prizes }: Box): TreasureChance[] {
  return prizes.map(({ reward, isFragment, chance }) => {
    const { num, days = 0 } = reward;
    const tag = num ? `x${num}` : days > 0 ? `${days}天` : "永久";
    return { ...describe(reward), is_fragment: isFragment, tag, probability: chance / 100 };
  });
}
