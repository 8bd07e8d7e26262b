import type { Address, Label, Node } from "engine";
import { tmproom } from "client/Scripts/Service/protobuf";
import { VEzevAudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { BCGridNameMap, BCSeatColorMap, cardDescriptions, getCardDes, SEATS } from "../Define/VEzevEnum";

const { BCDismantle, BCRandZado } = tmproom.BCSkillType;

/** The number of the ground picture for every grid that is no base. */
const PLAIN_GRID = 5;

/** The pictures that are chosen by number. The view's prefab lists them, so they load with it. */
export const pictures: Address[] = [];

function numbered(name: string, numbers: readonly (number | string)[]) {
  const addresses = new Map(
    numbers.map((one) => [Number(one), `DiziVive|Texture/Game/${name}${one}` as const]),
  );
  pictures.push(...addresses.values());
  return (number: number): Address | null => addresses.get(number) ?? null;
}

const gridGround = numbered("grid", [...SEATS, PLAIN_GRID]);

/** Each answers null for a number that has no picture. */
export const BCResMgr = {
  getGridBgSpr: (seat: number) => gridGround(seat) ?? gridGround(PLAIN_GRID),
  getGridTypeSpr: numbered("icon_gridtype", Object.keys(BCGridNameMap)),
  getGamerIcon: numbered("Item", SEATS),
  getBindLight: numbered("light", SEATS),
  getCardIcon: numbered("card", Object.keys(cardDescriptions)),
  getPlayerHeadFrame: numbered("head", SEATS),
  getIconBaseLevel: numbered("icon_base", SEATS),
  getIconCursor: numbered("icon_cursor", SEATS),
  getZadoLight: numbered("zadoLight", SEATS),
  getIconRampage: numbered("icon_rampage", SEATS),
};

export function playSound(name: keyof typeof VEzevAudioName, loop = false): void {
  AudioUtil.playAudio(VEzevAudioName[name], loop);
}

export function setSeatNodeColor(node: Node, seat: number): void {
  node.color = BCSeatColorMap[seat] ?? 0x000000;
}

/** What a card does. The short descriptions are centred. */
export function showCardDes(label: Label, skillType: number): void {
  label.text = getCardDes(skillType);
  label.align = skillType === BCDismantle || skillType === BCRandZado ? "center" : "left";
}
