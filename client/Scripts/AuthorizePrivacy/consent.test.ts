import { beforeAll, expect, test, vi } from "vitest";
import { Node, stage } from "engine";
import { advance } from "engine/testing";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { standIn } from "client/standIn";
import AuthorizeEntrance from "client/start/LoadScene/Prefab/Privacy/AuthorizeEntrance";
import { CustomPrivacyHandler } from "./CustomPrivacyHandler";
import { UiAuthorizeConfirmView } from "./UiAuthorizeConfirmView";
import { UiAuthorizeView } from "./UiAuthorizeView";

type Answer = (answer: { event: string }) => void;
let ask: (answer: Answer) => void;

beforeAll(async () => {
  vi.useFakeTimers();
  // The views' pictures are not loaded here.
  vi.spyOn(console, "error").mockReturnValue();
  standIn(platform, {
    isWeChat: true,
    requirePrivacyAuthorize() {},
    onNeedPrivacyAuthorization: (handler) => void (ask = handler),
  });
  stage.run(new Node("Canvas"));
  stage.scene!.append(AuthorizeEntrance.create());
  await advance(50);
});

test("the player is asked once over all scenes, and the host's latest request gets the answer", async () => {
  const [first, second] = [vi.fn<Answer>(), vi.fn<Answer>()];
  ask(first);
  await advance(50);
  // A second scene replaces the first while the question is open; the view must outlive it.
  stage.run(new Node("Canvas"));
  ask(second);
  await advance(300);
  const root = CustomPrivacyHandler.ins.persistRoot!;
  expect(root.children).toHaveLength(1);
  const view = root.children[0]!.need(UiAuthorizeView);

  view.onTouchReject();
  await advance(300);
  // The refused view is still child 0, so the confirmation is child 1.
  root.children[1]!.need(UiAuthorizeConfirmView).onTouchThinkAgain();
  // `onHide` destroys the node only after its slide of 0.2 seconds, so a count without this wait
  // would still find two.
  await advance(300);
  expect(root.children).toHaveLength(1);
  view.onTouchAgree();
  await advance(300);
  expect(root.children).toHaveLength(0);
  // The first request hears only of the exposure, and the consent goes to the second alone.
  expect([first.mock.calls, second.mock.calls]).toEqual([
    [[{ event: "exposureAuthorization" }]],
    [[{ event: "agree" }]],
  ]);
});
