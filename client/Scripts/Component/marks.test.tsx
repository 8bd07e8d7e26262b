/*
 * Checks two marks built from shared blocks: the torch, which one row of a result explains, and
 * the clan emblem, which may be asked for twice in a row. Each test gets a new holder in a new
 * scene, with fake timers and empty storage, so both marks settle only when a test advances the
 * time.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Component, component, installBundles, Node, prefab, Sprite, stage, storage, wire } from "engine";
import { advance } from "engine/testing";
import { ClanEmblem, PowerBuff } from "client/Common/Blocks/clans";
import type { TeamAvatarComp } from "./TeamAvatarComp";
import type { TeamPowerBuff } from "./TeamPowerBuff";

@component("MarkHolder")
class MarkHolder extends Component {
  /**
   * An array takes every block wired to the same ref, here three rows.
   */
  buffs: TeamPowerBuff[] = [];
  emblem!: TeamAvatarComp;
}

const $ = wire(MarkHolder);
const Holder = prefab(
  MarkHolder,
  {},
  <node>
    <ClanEmblem emblem={$.emblem} />
    <PowerBuff buff={$.buffs} />
    <PowerBuff buff={$.buffs} />
    <PowerBuff buff={$.buffs} />
  </node>,
);

const frame = {
  sheet: 0,
  density: 1,
  x: 0,
  y: 0,
  width: 9,
  height: 9,
  rawWidth: 9,
  rawHeight: 9,
  trimX: 0,
  trimY: 0,
};
/**
 * Holds the pictures of both requests in the emblem test: "1-2" needs the first two, "3-4" with
 * level 5 the other three. An outdated request could thus be drawn as well, and the test would
 * notice.
 */
const paths = [
  "Team/team_bg_1",
  "Team/team_icon_2",
  "Team/team_bg_3",
  "Team/team_icon_4",
  "Team/team_level_5",
];
const frames = Object.fromEntries(paths.map((path) => [`Texture/${path}`, frame]));
const manifest = async () => ({ name: "Common", sheets: ["sheet.png"], frames, sounds: {}, files: {} });
installBundles({ Common: { manifest, prefabs: {} } });

let holder: MarkHolder;

beforeEach(() => {
  vi.useFakeTimers();
  storage.clear();
  stage.run(new Node("scene"));
  const node = Holder.create();
  stage.scene!.append(node);
  holder = node.need(MarkHolder);
});

test("of all rows of a result one explains the torch, once for a win and once for a loss", async () => {
  const explained = async (win: boolean) => {
    for (const buff of holder.buffs) buff.setPower(1, win);
    await advance(50);
    // Counts the open explanations row by row: [1, 0] means that the first remaining row explains
    // and the second doesn't.
    return holder.buffs.map(({ powerBuffDesc }) => powerBuffDesc.filter(({ active }) => active).length);
  };
  // The row that asked first may be gone by then.
  for (const buff of holder.buffs) buff.setPower(1, false);
  // Goes before any timer has run, so the explanation has to pass to one of the two rows left.
  holder.buffs.shift()!.node.destroy();
  expect(await explained(false)).toEqual([1, 0]);
  // Closes the explanation. Asking for a loss again then opens none, while a win still has its own
  // to give.
  holder.buffs[0]!.toggleBuffDesc();
  expect(await explained(false)).toEqual([0, 0]);
  expect(await explained(true)).toEqual([1, 0]);
});

test("a clan's emblem is the one asked for last", async () => {
  holder.emblem.init({ icon: "1-2" });
  holder.emblem.init({ icon: "3-4", level: 5 });
  await advance(50);
  const shown = holder.emblem.node.children.map((node) => node.need(Sprite).frame?.address);
  expect(shown).toEqual(["bg_3", "icon_4", "level_5"].map((name) => `Common|Texture/Team/team_${name}`));
});
