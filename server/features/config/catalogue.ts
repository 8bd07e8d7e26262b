/** How an item is paid for. */
const Access = { coin: 2, diamond: 3, activity: 4 } as const;

const GIFT_SOUND = "/files/media/upload/act_get_reward.mp3";

interface Item {
  id: number;
  name: string;
  name_zh: string;
  pic: string;
  [field: string]: unknown;
}
type Section = Record<string, Item>;

/** What there is to own, by id in each section. Ids tell the kind: frames lie above 3000, skins above 4000 … */
export const catalogue = {
  prop_card: section([
    item(1, "双倍经验卡", "star", { price: 200, access: Access.coin }),
    item(2, "改名卡", "pencil", { price: 60, access: Access.diamond }),
    item(3, "喇叭", "loudspeaker", { price: 20, access: Access.diamond }),
    item(1204, "新手场记牌器", "notebook", { price: 10, access: Access.diamond }),
    item(1205, "初级场记牌器", "ledger", { price: 20, access: Access.diamond }),
  ]),
  gift: section([
    gift(2001, "玫瑰", "rose", Access.coin, 100, 1),
    gift(2002, "奶茶", "bubble-tea", Access.coin, 520, 5),
    gift(2003, "小熊", "teddy-bear", Access.coin, 1000, 10),
    gift(2004, "蛋糕", "birthday-cake", Access.diamond, 10, 20),
    { ...gift(2005, "皇冠", "crown", Access.diamond, 66, 132), ...animated("crown") },
    { ...gift(2006, "火箭", "rocket", Access.diamond, 520, 1040), ...animated("rocket") },
    { ...gift(2007, "城堡", "castle", Access.diamond, 1314, 2628), ...filmed("castle") },
    { ...gift(2011, "冰淇淋", "soft-ice-cream", Access.diamond, 20, 40), shop_gift: true },
    { ...gift(2012, "气球", "balloon", Access.diamond, 50, 100), shop_gift: true },
    {
      ...gift(2013, "烟花", "fireworks", Access.diamond, 99, 198),
      shop_gift: true,
      ...animated("fireworks"),
    },
    { ...gift(2070, "星光", "glowing-star", Access.diamond, 188, 376), ...animated("glowing-star") },
    { ...gift(2071, "钻戒", "gem-stone", Access.diamond, 388, 776), ...animated("gem-stone") },
    { ...gift(2072, "银河", "milky-way", Access.diamond, 888, 1776), ...animated("milky-way") },
  ]),
  title: section([
    item(10001, "初来乍到", "seedling"),
    item(10002, "拆弹专家", "bomb"),
    item(10003, "人气王", "trophy"),
  ]),
  ring: section([
    ring(1, "初见", "ring", Access.coin, 5200, 52),
    ring(2, "相守", "gem-stone", Access.diamond, 520, 520),
    ring(3, "永恒", "sparkling-heart", Access.diamond, 1314, 1314),
  ]),
  chat_bubble: section([
    item(11001, "云朵", "cloud", { extra: { text_color: "#5a3416" } }),
    item(11002, "蜜桃", "peach", { extra: { text_color: "#a83232" } }),
    item(11003, "薄荷", "herb", { extra: { text_color: "#1f6b3a" } }),
    item(11004, "葡萄", "grapes", { extra: { text_color: "#5b3292" } }),
    item(11005, "星夜", "night-with-stars", { extra: { text_color: "#27408b" } }),
  ]),
  party_entrance_effect: section([
    item(12001, "彩虹登场", "rainbow", { extra: { svga: animation("entrance-rainbow") } }),
    item(12002, "飞船登场", "flying-saucer", { extra: { svga: animation("entrance-flying-saucer") } }),
    item(12003, "飞龙登场", "dragon", { extra: { svga: animation("entrance-dragon") } }),
    item(12004, "王者登场", "crown", { extra: { svga: animation("entrance-crown") } }),
  ]),
  countdown_effect: section([
    item(13001, "沙漏", "hourglass-done", { extra: {} }),
    item(13002, "炸弹", "bomb", { extra: {} }),
    item(13003, "闹钟", "alarm-clock", { extra: {} }),
    item(13004, "火焰", "fire", { extra: {} }),
    item(13005, "流星", "shooting-star", { extra: {} }),
  ]),
  game_card: section([
    item(14001, "经典", "joker", { extra: { big_pic: icon("joker"), preview_frame_color: "#ff9f43" } }),
    item(14002, "猫咪", "cat-face", { extra: { big_pic: icon("cat-face"), preview_frame_color: "#7bc96f" } }),
  ]),
  scenes: section([
    tableSkin(4001, "星夜", "night-with-stars", "starry_night"),
    tableSkin(4002, "海滩", "beach-with-umbrella", "beach"),
  ]),
  avatar_box: section([
    avatarBox(3001, "花环", "blossom", 30),
    avatarBox(3002, "星环", "star", 20),
    avatarBox(3110, "银冠", "glowing-star", 10),
    { ...avatarBox(3111, "金冠", "crown", 9), svga: animation("frame-crown") },
    { ...avatarBox(3112, "银河", "sparkles", 8), svga: animation("frame-sparkles") },
  ]),
  emoji: section([
    item(1, "大笑", "grinning-squinting-face"),
    item(2, "哭泣", "loudly-crying-face"),
    item(3, "生气", "angry-face"),
    item(4, "爱心", "smiling-face-with-heart-eyes"),
  ]),
  activity: [],
  team: { treasure_box: [] },
  extra: {
    tips: ["和好友组队，胜率更高哦", "看清牌面再出手", "派对房里也能开一局"],
    certification_switch: true,
    tourist_login: false,
    verified_limit: true,
    r_open: false,
    r_limit: 10,
  },
};

export function icon(name: string): string {
  return `/files/icon/${name}.png`;
}

function section(items: Item[]): Section {
  return Object.fromEntries(items.map((entry) => [entry.id, entry]));
}

function item(id: number, name: string, picture: string, more: object = {}): Item {
  const pic = icon(picture);
  const shown = {
    pic,
    store_pic: pic,
    preview_pic: pic,
    access: Access.diamond,
    price: 100,
    access_desc: "",
  };
  return { id, name, name_zh: name, ...shown, payment_platform: true, ad_platform: true, ...more };
}

function tableSkin(id: number, name: string, picture: string, folder: string): Item {
  return item(id, name, picture, { name_en: folder, zip: `/files/skin/${folder}.zip` });
}

function gift(id: number, name: string, picture: string, access: number, price: number, charm: number): Item {
  const more = { access, price, charm, order: id, tag: "", nums: [1, 10, 66, 520], shop_gift: false };
  return item(id, name, picture, more);
}

/** How a gift of some value shows itself. */
function animated(picture: string) {
  return { cartoon: `/files/animation/gift-${picture}.json`, audio: GIFT_SOUND };
}

function filmed(picture: string) {
  return { app_cartoon: `/files/media/${picture}.mp4`, app_cartoon_type: 5, audio: GIFT_SOUND };
}

function animation(name: string): string {
  return `/files/animation/${name}.json`;
}

function avatarBox(id: number, name: string, picture: string, weight: number): Item {
  return item(id, name, picture, { weight, svga: "", effect_pic: `/files/frame/${picture}.png` });
}

function ring(id: number, name: string, picture: string, access: number, price: number, charm: number): Item {
  const texts = { desc_1: "Forever with you", desc_2: "愿与你共度每个朝夕", ring_box_color: "#ffd8e4" };
  return item(id, name, picture, { access, price, charm, care_value: charm, svga: "", ...texts });
}
