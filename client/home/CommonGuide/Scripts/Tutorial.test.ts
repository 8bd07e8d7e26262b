import { beforeEach, expect, test, vi } from "vitest";
import { Node, stage, storage, type TouchEvent } from "engine";
import { advance } from "engine/testing";
import { provide, type Services } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import TutorialPrefab from "../Prefab/Tutorial";
import { Tutorial, type TutorialParams } from "./Tutorial";
import { TutorialTip } from "./TutorialTip";

const { Diru, Angry } = GamePlayType;
const createMatch = vi.spyOn(zozSocket, "createMatch");
const startMatch = vi.spyOn(zozSocket, "startMatch");
const uiManager = { open: vi.fn(), close: vi.fn(), toast: vi.fn() };
provide("uiManager", uiManager as unknown as Services["uiManager"]);
provide("uiUtil", { showLoading() {}, hideLoading() {} } as Partial<
  Services["uiUtil"]
> as Services["uiUtil"]);
// Pictures are not loaded here.
vi.spyOn(console, "error").mockReturnValue();

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  storage.clear();
  stage.run(new Node("Canvas"));
});

function open(params: TutorialParams): Tutorial {
  const node = TutorialPrefab.create();
  stage.scene!.append(node);
  const tutorial = node.get(Tutorial)!;
  tutorial.setContext({ route: { name: "Tutorial" } });
  tutorial.init(params);
  return tutorial;
}

test("as help it can be closed, and each card says what it does", () => {
  const tutorial = open({ gameType: Diru });
  const { zadoSwiper, zado3v3Swiper, okBtn, lastPageBtn, cardTipNode } = tutorial;
  expect([zadoSwiper.node.active, zado3v3Swiper.node.active, okBtn.active]).toEqual([true, false, true]);
  zadoSwiper.turnTo(zadoSwiper.pages.length - 1);
  expect(lastPageBtn.active).toBe(false);
  for (const card of ["0", "4"]) tutorial.onClickCard({} as TouchEvent, card);
  expect(cardTipNode.all(TutorialTip).map(({ cardTipLabel }) => cardTipLabel.text)).toEqual([
    "结束本回合，指定玩家回合+1",
  ]);
});

test("before the first game with three its last page makes the team, and comes again until that worked", async () => {
  const play = () => {
    const tutorial = open({ gameType: Diru, matchType: MatchType.Team3v3, firstPlay: true });
    expect([tutorial.okBtn.active, tutorial.lastPageBtn.active]).toEqual([false, false]);
    tutorial.zado3v3Swiper.turnTo(6);
    expect([tutorial.lastPageBtn.active, tutorial.lastPageLabel.text]).toEqual([true, "我知道了"]);
    tutorial.onLastPageBtnClick();
    return advance(100);
  };
  createMatch.mockRejectedValueOnce({ code: 500, desc: "金币不足" });
  await play();
  expect([uiManager.toast.mock.calls, StorageUtil.getItem(StorageType.Zado3v3Played)]).toEqual([
    [["金币不足"]],
    null,
  ]);
  createMatch.mockResolvedValueOnce({ body: { teamInfo: { tid: 8 } } } as never);
  await play();
  expect(createMatch).toHaveBeenLastCalledWith(Diru, MatchType.Team3v3, 2);
  expect([uiManager.open.mock.calls, StorageUtil.getItem(StorageType.Zado3v3Played)]).toEqual([
    [["Match"]],
    true,
  ]);
});

test("before the first casual game it starts the matching, once for two taps", async () => {
  TeamStore.update({ tid: 9, gameType: Angry, matchType: MatchType.Single });
  startMatch.mockResolvedValue({ body: { expectTimeSec: 20 } } as never);
  const tutorial = open({ gameType: Angry, firstPlay: true });
  tutorial.onLastPageBtnClick();
  tutorial.onLastPageBtnClick();
  await advance(100);
  expect(startMatch.mock.calls).toEqual([[9]]);
  expect([
    TeamStore.isMatching,
    TeamStore.expectMatchSec,
    StorageUtil.getItem(StorageType.zozPlayed),
  ]).toEqual([true, 20, true]);
});
