/*
 * Drives one avatar widget on a running stage under fake timers and checks what a player would
 * see: the picture's address, the number of frames, the background and the profile opened by a
 * tap. Setup builds a fresh scene and holder for each test and leaves the widget in `avatar`,
 * which the helpers `shown` and `frames` read at the moment they are called. Picture loads finish
 * only while `advance` runs, so a check made before it sees the state that `init` left
 * synchronously.
 */
import { beforeEach, expect, test, vi } from "vitest";
import {
  Component,
  component,
  copyNode,
  host,
  Node,
  prefab,
  stage,
  systemEvents,
  touches,
  wire,
} from "engine";
import { advance } from "engine/testing";
import { Avatar } from "client/Common/Blocks/people";
import { BetLevel, DressType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore, type AvatarBoxConfig } from "client/Scripts/Store/ConfigStore";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { standIn } from "client/standIn";
import type { AvatarComp } from "./AvatarComp";

@component("AvatarHolder")
class AvatarHolder extends Component {
  avatar!: AvatarComp;
}

/**
 * The holder sits at 375, 667, the point that the tap test touches.
 */
const Holder = prefab(
  AvatarHolder,
  {},
  <node size={[100, 100]} x={375} y={667}>
    <Avatar avatar={wire(AvatarHolder).avatar} />
  </node>,
);
const load = vi.spyOn(host(), "loadImage");
const open = vi.fn();
const fox = { uid: 7, avatar: "https://x/fox.png" };
/**
 * Without an `svga` the frame is drawn from `effect_pic` as a plain image, not by the animation
 * player.
 */
const box = (id: number) => ({ id, effect_pic: `https://x/frame${id}.png` }) as AvatarBoxConfig;

let avatar: AvatarComp;
const shown = () => avatar.imageSprite.frame?.address;
const frames = () => avatar.node.children.filter(({ name }) => name === "avatarBoxNode").length;

beforeEach(() => {
  vi.useFakeTimers();
  touches.cancelAll();
  standIn(uiManager, { open });
  ConfigStore.init({ avatar_box: { 3001: box(3001), 3002: box(3002) } });
  stage.run(new Node("scene"));
  const holder = Holder.create();
  stage.scene!.append(holder);
  avatar = holder.need(AvatarHolder).avatar;
  load.mockClear();
  open.mockClear();
});

test("a record that shows nothing new loads nothing; another frame brings the picture anew", async () => {
  avatar.init({ ...fox, avatar_box: 3001 });
  await advance(50);
  expect([shown(), frames(), avatar.bgSprite!.node.active]).toEqual([fox.avatar, 1, false]);
  const [frame] = avatar.node.children.slice(-1);
  avatar.init({ ...fox, avatar_box: 3001 });
  // Checked before time advances: a reload would have emptied the sprite at once, and `shown`
  // would give undefined.
  expect([shown(), frame!.valid]).toEqual([fox.avatar, true]);
  // Another frame id makes `setData` clear everything, the remembered address too, so the same
  // picture is rendered again.
  avatar.init({ ...fox, avatar_box: 3002 });
  await advance(50);
  expect([shown(), frames(), frame!.valid]).toEqual([fox.avatar, 1, false]);
  avatar.init(fox);
  await advance(50);
  expect([shown(), frames(), avatar.bgSprite!.node.active]).toEqual([fox.avatar, 0, true]);
});

test("an emptied seat stays empty when its player's picture arrives", async () => {
  let arrive!: () => void;
  const slow = new Promise<void>((resolve) => (arrive = resolve));
  // Holds back only the next load, until `arrive` is called.
  load.mockImplementationOnce(() => slow.then(() => ({ source: null, width: 9, height: 9 })));
  avatar.init({ uid: 8, avatar: "https://x/slow.png" });
  avatar.clear();
  arrive();
  await advance(50);
  expect([shown(), avatar.uid]).toEqual([undefined, 0]);
});

test("a copy of a shown avatar becomes another player without the first one's frame", async () => {
  avatar.init({ ...fox, avatar_box: 3001 });
  await advance(50);
  // The first player's frame node comes along as a child. `init` can destroy it only because
  // `copied` hands the reference to the copy.
  const copy = copyNode(avatar.node);
  stage.scene!.append(copy);
  avatar = copy.get("AvatarComp") as AvatarComp;
  avatar.init({ uid: 9, avatar: "https://x/panda.png" });
  await advance(50);
  expect([shown(), frames()]).toEqual(["https://x/panda.png", 0]);
});

test("a tap opens the profile, but of nobody, and not at the highest stake of a game", async () => {
  const tap = async () => {
    await advance(20);
    touches.start(1, { x: 375, y: 667 });
    touches.end(1, { x: 375, y: 667 });
    // Takes the recorded calls out, so that each tap reports only its own.
    return open.mock.calls.splice(0);
  };
  expect(await tap()).toEqual([]);
  avatar.init(fox);
  expect(await tap()).toEqual([["Profile", 7]]);
  // The highest stake alone does not block the profile; the scene must be "Game" as well.
  TeamStore.update({ betLevel: BetLevel.Level4 });
  expect(await tap()).toEqual([["Profile", 7]]);
  vi.spyOn(AssetUtil, "curScene", "get").mockReturnValue("Game");
  expect(await tap()).toEqual([]);
  TeamStore.update({ betLevel: BetLevel.Level3 });
  expect(await tap()).toEqual([["Profile", 7]]);
});

test("the player's own avatar follows a change of frame", async () => {
  // Must precede `init`, which works out `isSelf`; other players' avatars ignore the event.
  Account.setUid(fox.uid);
  Account.setUserInfo(fox as UserInfo);
  avatar.init(fox);
  const dress = async (type: DressType, id: number) => {
    systemEvents.emit(CustomMessage.updateDressChange, type, id);
    await advance(20);
    return frames();
  };
  // 3001 is a valid frame id, but a title must not change the frame.
  expect(await dress(DressType.Title, 3001)).toBe(0);
  expect(await dress(DressType.AvatarBox, 3001)).toBe(1);
  expect(await dress(DressType.AvatarBox, 0)).toBe(0);
});
