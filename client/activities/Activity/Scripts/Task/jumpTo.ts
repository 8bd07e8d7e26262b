import { ActShare } from "client/Scripts/PlatformShare/PlatformShare";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { tmproom } from "client/Scripts/Service/protobuf";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { UINameFor } from "client/Scripts/UI2/UIViews";
import { openNest } from "client/Scripts/Utils/openNest";
import { showPartyRooms } from "client/Scripts/Whereabouts/places";
import type { Jump } from "./gameJumps";

/** What the server sends along with a key. Nothing of it is certain. */
type Sent = Readonly<Record<string, unknown>>;

const { Diru, Angry } = GamePlayType;
const { DiziVive, RodUro } = tmproom.RoomType;

const STORE_TABS = ["Resource", "Ring", "Dress", "Prop", "Team"] as const;

/** The views that a task may name and that need nothing to open: those to which the player finds without it too. */
const plain: readonly UINameFor[] = [
  UI.ActGiftPackView,
  UI.ActLoveActionBlessRecords,
  UI.Backpack,
  UI.BattlePassView,
  UI.BindPhoneAlert,
  UI.ChallengeListAlert,
  UI.ClanChallengeRewardView,
  UI.DailyTask,
  UI.FindMateSelector,
  UI.FirstChargePack,
  UI.FlipCard,
  UI.FriendGame,
  UI.FriendStatusList,
  UI.InviteAlert,
  UI.InviteFriend,
  UI.InviteFriendPage,
  UI.InviteNew,
  UI.JoinRoomAlert,
  UI.LevelReward,
  UI.ModeNew,
  UI.MoneyReward,
  UI.MonthlyCardAlert,
  UI.NewbieTaskList,
  UI.Notice,
  UI.NoviceTask,
  UI.PartyCreate,
  UI.RecommendTeam,
  UI.ReturnTaskList,
  UI.Setting,
  UI.ShareForCard,
  UI.TopListAlert,
  UI.TreasureAlert,
  UI.Vip,
  UI.VipUidChoose,
];

/** Where each key leads. A view with parameters has a line here that reads them. */
const ways: Record<string, (sent: Sent, actId: number) => unknown> = {
  ...Object.fromEntries(plain.map((name) => [name, () => uiManager.open(name)])),
  ActPage: ({ targetActId }) => uiManager.open(UI.ActPage, { targetActId: Number(targetActId) || 0 }),
  Mode: ({ type }) => uiManager.open(UI.Mode, { type: oneOf([Diru, Angry], type) }),
  Store: ({ tab }) => uiManager.open(UI.Store, { tab: oneOf(STORE_TABS, tab) }),
  VEzevMatch: ({ roomType }) =>
    uiManager.open(UI.VEzevMatch, { roomType: oneOf([DiziVive, RodUro], roomType) }),
  LoverHome: ({ uid }) => openNest(Number(uid)),
  quarrow: () => uiManager.open(UI.Mode, { type: Diru }),
  angry_cat: () => uiManager.open(UI.ModeNew),
  pay: () => uiManager.open(UI.Store, { tab: "Resource" }),
  party_room: showPartyRooms,
  share: (_sent, actId) => ActShare.share(actId),
};

/** Leads to where a task is done. A key that this version does not know leads nowhere. */
export async function jumpTo({ jump_url: key = "", jump_params }: Jump, actId: number): Promise<void> {
  if (Object.hasOwn(ways, key)) await ways[key]!((jump_params ?? {}) as Sent, actId);
  else console.error(`No way to "${key}", where activity ${actId} has a task`);
}

/** The value that was sent if it is a known one, else the first. */
function oneOf<const Value>(known: readonly [Value, ...Value[]], sent: unknown): Value {
  return known.find((value) => value === sent) ?? known[0];
}
