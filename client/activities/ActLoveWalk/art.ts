/*
 * Draws the poster, token, steps and title pictures of the walk. The event pictures are generated
 * from the same `events` list the scripts use, so a new event gets its title and its disc here
 * without further work.
 */
import * as kit from "tools/art/kit";
import { events } from "./Scripts/ActLoveWalkConfig";

const { at, icon, stack } = kit;

const heading = (text: string) => kit.words(text, 38);

/**
 * Events are numbered by index + 1 to match task ids: the first gets `reward_title_1` and
 * `event_1`. Title 0 is the gift's.
 */
export default {
  ...kit.poster({
    title: "携手同行",
    slogan: "收集七夕信物 一路走到鹊桥",
    sky: ["#1d2a72", "#7f7fe0"],
    ground: "#33408f",
    color: "blue",
    horizon: "roofs",
    air: "stars",
    light: "moon",
    hero: "revolving-hearts",
    ornaments: ["tanabata-tree", "dove"],
  }),
  "Texture/token": icon("ribbon", 160),
  "Texture/steps": icon("footprints", 44),
  "Texture/reward_title_0": heading("礼物详情"),
  "Texture/reward_title_default_get": heading("恭喜获得"),
  "Texture/reward_title_default_unget": heading("奖励预览"),
  ...Object.fromEntries(
    events.flatMap(({ name, sight }, index) => [
      [`Texture/reward_title_${index + 1}`, heading(name)],
      [`Texture/event_${index + 1}`, stack(kit.disc("purple", 140), at(0, -4, icon(sight, 96)))],
    ]),
  ),
} satisfies kit.Art;
