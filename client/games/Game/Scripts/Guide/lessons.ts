import { stage, type Point } from "engine";
import { menuButtonMiddle } from "client/Scripts/Component/menuButton";
import type { GuideStep } from "./script";

// The kinds of guide step. `y` is the height of the tip box.

const OUT_OF_VIEW = { x: 375, y: -1000 };
const HAND_ROW = -430;
const DISCARD_PILE = { x: 150, y: 30 };
/** Between the piles and the name plates of the seats above; the tip box just fits. */
export const UNDER_SEATS = 221;

/** The table goes on by itself. */
export function watch(mainText: string, y: number): GuideStep {
  return {
    mask: false,
    allowTouch: true,
    tipsPosition: { x: 0, y },
    handPosition: OUT_OF_VIEW,
    targetPosition: null,
    highlightNodes: [],
    clickToNext: false,
    mainText,
    tipsText: "",
  };
}

/** The player reads about one part of the table, and taps anywhere. */
export function read(mainText: string, y: number, about: string, tipsText = "点击继续"): GuideStep {
  return { ...press(mainText, y, about, OUT_OF_VIEW), clickToNext: true, tipsText };
}

/** Nothing but this control takes a touch. */
export function press(mainText: string, y: number, control: string, handPosition: Point): GuideStep {
  return { ...tap(mainText, y, handPosition), mask: true, allowTouch: false, highlightNodes: [control] };
}

export function tap(mainText: string, y: number, handPosition: Point): GuideStep {
  return { ...watch(mainText, y), handPosition };
}

/** One of the seats above. The box leaves their arrows and the table's own prompt free. */
export function choose(mainText: string, seat: Point): GuideStep {
  return tap(mainText, -70, seat);
}

/** The card at `x` goes onto the discard pile. */
export function dragCard(mainText: string, x: number): GuideStep {
  return { ...tap(mainText, UNDER_SEATS, { x, y: HAND_ROW }), targetPosition: DISCARD_PILE };
}

export function drawCard(mainText: string): GuideStep {
  return press(mainText, -40, "Canvas/TakeCard", { x: -78, y: -180 });
}

export function leave(mainText: string): GuideStep {
  const exit = { x: -296, y: stage.size.height / 2 - menuButtonMiddle() - 22 };
  return press(mainText, UNDER_SEATS, "Canvas/Header/NotRid", exit);
}
