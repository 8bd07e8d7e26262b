import { expectTypeOf, test } from "vitest";
import { gameEvents, systemEvents, type Component, type Node, type TouchEvent } from "engine";
import type { Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";
import type { Confirm } from "client/Scripts/Component/Confirm";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Need, resultOf } from "client/Scripts/Utils/need";
import { SocketParty } from "client/Scripts/ZozAdaptor/SocketParty";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import type { UIManager } from "./UIManager2";
import { UI, type UIName } from "./UIOptions";
import type { UINameFor } from "./UIViews";

// The compiler is the judge here (`npm run check`): none of these functions is ever called.

test("views are opened with their own parameters, and answer with their own class", () => {
  void (async (uiManager: UIManager) => {
    expectTypeOf(await uiManager.open(UI.Confirm, { desc: "?" })).toEqualTypeOf<Confirm | null | undefined>();
    expectTypeOf(uiManager.getUI(UI.Confirm)).toEqualTypeOf<Confirm | undefined>();
    uiManager.open(UI.Mode);
    // @ts-expect-error a mistyped parameter
    uiManager.open(UI.Mode, { tpye: 1 });
    // @ts-expect-error a parameter of the wrong type
    uiManager.openInQueue(UI.Mode, { type: "1" });
    // @ts-expect-error the view cannot do without parameters
    uiManager.replace(UI.InviteJoinAlert);
    // @ts-expect-error the view takes none
    uiManager.open(UI.ModeNew, { type: 1 });
    // @ts-expect-error a view without a class takes none
    uiManager.open(UI.ActLoveSkyRule, { type: 1 });
    // @ts-expect-error no reward, though the popup shares its class with others
    uiManager.open(UI.ActHeartbeatRewardPopup, "anything");
    // @ts-expect-error no such view
    uiManager.close("Mdoe");
    // @ts-expect-error a mistyped option
    uiManager.confirm({ titel: 1 });

    const openRules = (popup: UINameFor) => uiManager.open(popup);
    openRules(UI.ActLoveSkyRule);
    // @ts-expect-error this one needs parameters
    openRules(UI.InviteJoinAlert);
    const openRewards = (popup: UINameFor<Rewards>, rewards: Rewards) => uiManager.open(popup, rewards);
    openRewards(UI.ActCoinSummerRewardPopup, []);
    // @ts-expect-error this one takes no rewards
    openRewards(UI.ActLoveSkyRule, []);
  });
});

test("a view whose name is known only at run time takes what all that it may be take", () => {
  void ((uiManager: UIManager, any: UIName, one: "ModeNew" | "InviteJoinAlert", list: "Mode" | "ModeNew") => {
    // @ts-expect-error some views need parameters
    uiManager.open(any);
    // @ts-expect-error no parameters suit every view
    uiManager.open(any, { type: 1 });
    // @ts-expect-error one of the two needs parameters
    uiManager.open(one);
    // @ts-expect-error one of the two takes none
    uiManager.open(list, { type: 1 });
    uiManager.open(list);
  });
});

test("each event has one bus and one list of arguments", () => {
  void ((node: Node, component: Component) => {
    component.listen(node, "touch-end", (event) => expectTypeOf(event).toEqualTypeOf<TouchEvent>());
    component.listen(Emitter, CustomMessage.DealFriendApply, (uid) => expectTypeOf(uid).toBeNumber());
    component.listen(ZozEmitter, "kmatch.PushKickUser", ({ body }) =>
      expectTypeOf(body.kickUid).toBeNumber(),
    );
    // @ts-expect-error no such push
    ZozEmitter.on("tmproom.PushNoSuch", () => {});
    // @ts-expect-error no such event
    node.on("touchend", () => {});
    // @ts-expect-error no such event
    gameEvents.on("shown", () => {});
    // @ts-expect-error it travels on `ZozEmitter`
    Emitter.fire(CustomMessage.ScrollToTop);
    // @ts-expect-error it travels on `Emitter`
    ZozEmitter.emit(CustomMessage.HomeShow);
    // @ts-expect-error it travels on `Emitter`
    component.listen(systemEvents, CustomMessage.HomeShow, () => {});
    // @ts-expect-error the uid is missing
    Emitter.fire(CustomMessage.DealFriendApply);
    // @ts-expect-error the handler wants something else
    component.listen(Emitter, CustomMessage.DealFriendApply, (uid: string) => uid);
    // @ts-expect-error the size is missing
    node.dispatch("size_changed");
  });
});

test("a need only reads: it asks again by itself", () => {
  void ((view: Component, show: () => void) => [
    new Need(view, () => Api.getMoneyTaskInfo(), show),
    // @ts-expect-error this one pays for other tasks
    new Need(view, () => Api.swapMoneyTasks(), show),
    new Need(view, () => resultOf(SocketParty.getRoomMembers()), show),
    // @ts-expect-error this one leaves the room
    new Need(view, () => resultOf(SocketParty.exitRoom()), show),
  ]);
});
