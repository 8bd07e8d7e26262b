/*
 * Switches a loading overlay off and on, with a push arriving before or after it opens, and reads
 * whether the logo or the banner shows.
 */
import { expect, test, vi } from "vitest";
import { Node, Particles, stage } from "engine";
import "engine/testing";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { receivePush } from "client/Scripts/ZozAdaptor/testing";
import { MatchFound } from "./MatchFound";

vi.spyOn(AudioUtil, "playAudio").mockResolvedValue();

test("only the way to the found game is celebrated, whether the overlay came before or after the news", () => {
  stage.run(new Node("Canvas"));
  const overlay = new Node("overlay");
  const found = overlay.add(MatchFound);
  const [logo, banner] = [new Node("logo"), new Node("banner")];
  Object.assign(found, { logo, banner, confetti: banner.add(Particles) });
  const show = (...news: (() => void)[]) => {
    // The steps in `news` run while the overlay is off; `open` among them switches it on early, so
    // that the push finds it running.
    overlay.active = false;
    for (const step of news) step();
    overlay.active = true;
    return [logo.active, banner.active];
  };
  const open = () => void (overlay.active = true);
  const push = () => receivePush("kmatch.PushMatchSuccess", {});
  stage.scene!.append(overlay);
  // The plain openings after each push prove that the news is used up by one showing.
  expect([show(), show(push), show(), show(open, push), show()]).toEqual([
    [true, false],
    [false, true],
    [true, false],
    [false, true],
    [true, false],
  ]);
});
