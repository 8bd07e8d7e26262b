/*
 * Holds the fixed list of rooms that bots keep open, and what is needed to fill a room with bots
 * and dress them. The table becomes `regularRooms` once, at load, with guests and seats as mere
 * numbers; `furnishWithBots` turns such numbers into members of a given room. The suggested names
 * are kept here too, and an empty answer from `namesFor` is how callers tell that a room type is
 * unknown.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS, EXHIBITORS, GUESTS } from "server/bots";
import { Wardrobes } from "server/economy";
import { catalogue } from "server/features/config/catalogue";
import type { World } from "server/world";
import { backdrop } from "./backdrops";
import type { Room, RoomLook } from "./room";

const { Chat, FindMate, DiziVive, RodUro } = tmproom.RoomType;

/** A room that bots keep open. */
export interface Regular {
  owner: number;
  look: RoomLook;
  /** Bots besides the owner. */
  guests: number;
  /** How many of the guests sit. */
  seated: number;
  hasMusic: boolean;
}

const table: [
  name: string,
  type: number,
  background: string,
  guests: number,
  seated: number,
  hasMusic?: true,
][] = [
  ["深夜电台，聊聊今天的小事", Chat, backdrop("stars"), 11, 5],
  ["找个固定队友一起上分", FindMate, "", 8, 2],
  ["三缺一，敢来就上桌", RodUro, "", 4, 1],
  ["海边听歌，安静发呆", Chat, backdrop("beach"), 7, 3, true],
  ["掷骰子啦，新手也欢迎", DiziVive, "", 4, 1],
  ["猫奴交流大会", Chat, backdrop("forest"), 5, 4],
  ["温柔队友在线等", FindMate, backdrop("blossom"), 5, 1],
  ["高手切磋，输了唱歌", RodUro, "", 3, 0],
  ["午休来一局", DiziVive, "", 2, 0],
];

/**
 * Owners are handed out by row, the first row to the first bot here, so this list must be at least
 * as long as the table.
 */
const owners = BOTS.filter((uid) => !EXHIBITORS.includes(uid));

export const regularRooms: Regular[] = table.map(
  ([roomName, roomType, roomBg, guests, seated, hasMusic], index) => ({
    owner: owners[index]!,
    look: { roomName, roomType, roomBg },
    guests,
    seated,
    hasMusic: !!hasMusic,
  }),
);

export function furnishWithBots(room: Room, { guests, seated }: Pick<Regular, "guests" | "seated">): void {
  for (let guest = 0; guest < guests; guest++) {
    // The bot is a member before it may sit. With 11 guests and 5 seated, guests 0 to 4 take seats
    // and the other 6 stand; a guest who finds no free seat stands too.
    const [bot, seat] = [room.bringBot(), room.freeSeat()];
    if (guest < seated && seat) room.sit(bot, seat.seatNum);
  }
}

/** Gives the VIPs among the bots an entrance effect. */
export function dressBots(world: World): void {
  const effects = Object.values(catalogue.party_entrance_effect);
  [...BOTS, ...GUESTS]
    .filter((uid) => world.players.get(uid).vip_level > 1)
    .forEach((uid, index) => {
      // `index` counts only the bots that passed the filter, so the effects go round evenly: with
      // 3 effects, the fourth such bot gets the first one again.
      const [wardrobe, { id }] = [world.part(Wardrobes).of(uid), effects[index % effects.length]!];
      wardrobe.add(id);
      wardrobe.putOn(id);
    });
}

const names: Record<number, string[]> = {
  [Chat]: ["一起来唠嗑", "睡前悄悄话", "快乐星球广播站", "摸鱼茶话会", "今天也要开心呀", "喵喵树洞"],
  [FindMate]: ["等一个神仙队友", "上分搭子集合", "缺个并肩作战的你", "默契队友招募中"],
  [DiziVive]: ["骰子转起来", "好运连连局", "环岛大冒险", "金币都是我的"],
  [RodUro]: ["猜猜谁在说谎", "演技大比拼", "剪线不手抖", "真真假假来一局"],
};

/** Empty for an unknown room type. */
export function namesFor(type: number): string[] {
  return names[type] ?? [];
}
