/*
 * Builds the pictures of the check-in and the daily tasks out of the shapes of the art kit. Each
 * entry is named by its texture path and drawn by code, so a size or colour is changed here.
 */
import * as kit from "tools/art/kit";

const { at, icon, stack, turned } = kit;

/**
 * One shape for the small tick and the large stamp, so that both stay alike.
 */
const tick = (size: number) => kit.signButton("check", "green", size);

export default {
  "Texture/tick": tick(52),
  "Texture/CheckIn/day": kit.panel("white", 80, 80, 24),
  "Texture/CheckIn/today": kit.panel("yellow", 80, 80, 24),
  "Texture/CheckIn/seventh": kit.panel("pink", 80, 80, 24),
  "Texture/CheckIn/cover": kit.shadePlate(0.4, 80, 80, 24),
  "Texture/CheckIn/stamp": tick(84),
  "Texture/CheckIn/chest": kit.chest("red", "yellow", kit.heap(kit.coin, 6)),
  "Texture/CheckIn/video": icon("television", 52),
  "Texture/CheckIn/crest": stack(
    kit.room(460, 190),
    at(-150, 34, turned(-16, kit.coin(92))),
    at(150, 34, turned(16, kit.coin(92))),
    at(0, 0, turned(-6, icon("spiral-calendar", 160))),
  ),
  "Texture/DailyTask/point": kit.medal("orange", 160),
  "Texture/DailyTask/stage": kit.disc("white", 96),
} satisfies kit.Art;
