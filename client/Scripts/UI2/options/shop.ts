import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { CardSkinMp4Popup } from "client/shop/Dress/Scripts/CardSkin/CardSkinMp4Popup";
import type { FlipCardAlert } from "client/shop/Find/Scripts/FlipCard/FlipCardAlert";
import type { InviteFriendPage } from "client/shop/Find/Scripts/InviteFriend/InviteFriendPage";
import type { MyInviteListAlert } from "client/shop/Find/Scripts/InviteFriend/MyInviteListAlert";
import type {
  InviteFriendAlert,
  InviteRewardAlert,
  InviteRuleAlert,
} from "client/shop/Find/Scripts/InviteFriend/popups";
import type { LevelRewardAlert, LevelRewardFinishAlert } from "client/shop/Find/Scripts/LevelReward/alerts";
import type { LevelReward } from "client/shop/Find/Scripts/LevelReward/LevelReward";
import type { MoneyReward } from "client/shop/Find/Scripts/MoneyReward/MoneyReward";
import type { MonthlyCardAlert } from "client/shop/Find/Scripts/MonthlyCardAlert/MonthlyCardAlert";
import type { PayAlert } from "client/shop/Find/Scripts/PayAlert/PayAlert";
import type { DressDialog } from "client/shop/Find/Scripts/Store/DressDialog";
import type { RingItemPreview } from "client/shop/Find/Scripts/Store/RingItemPreview";
import type { Store } from "client/shop/Find/Scripts/Store/Store";
import type { StoreDialog } from "client/shop/Find/Scripts/Store/StoreDialog";
import type { KeyExchangeAlert } from "client/shop/Find/Scripts/Treasure/KeyExchangeAlert";
import type { TreasureListAlert } from "client/shop/Find/Scripts/Treasure/TreasureListAlert";
import type { TreasurePreview } from "client/shop/Find/Scripts/Treasure/TreasurePreview";
import type { GiftWeelyRule } from "client/shop/Gift/Scripts/GiftWeelyRule";
import type {
  VipChatBubblePreview,
  VipCountDownPreview,
  VipEnterEffectPreview,
  VipGiftPreview,
  VipNicknamePreview,
  VipPlusExplain,
} from "client/shop/Vip/Scripts/previews";
import type { Vip } from "client/shop/Vip/Scripts/Vip";
import type { VipUidChoose } from "client/shop/Vip/Scripts/VipUidChoose";
import type { VipUidPreview } from "client/shop/Vip/Scripts/VipUidPreview";
import { page, popup, sheet, within } from "../UIType";

/** Store, gifts, dress and VIP. */
export const shopViews = mergeTables(
  within("Find/Prefab/Store", {
    Store: page<Store>({ file: "StoreAlert", animation: null }),
    DressDialog: popup<DressDialog>({ animation: null }),
    StoreDialog: popup<StoreDialog>({ modal: false, animation: null }),
    RingItemPreview: sheet<RingItemPreview>(),
  }),
  within("Find/Prefab/InviteFriend", {
    MyInviteListAlert: page<MyInviteListAlert>({ animation: null }),
    InviteFriendPage: page<InviteFriendPage>({ animation: null }),
    InviteRewardAlert: popup<InviteRewardAlert>({ modal: false, animation: null }),
    InviteFriendRule: popup<InviteRuleAlert>({ file: "InviteRuleAlert", modal: false, animation: null }),
    InviteFriend: popup<InviteFriendAlert>({ file: "InviteFriendAlert", modal: false, animation: null }),
  }),
  within("Find/Prefab/LevelReward", {
    LevelRewardAlert: page<LevelRewardAlert>({ isReceipt: true, animation: null }),
    LevelReward: popup<LevelReward>({ modal: false, animation: null, autoRelease: true }),
    LevelRewardFinishAlert: popup<LevelRewardFinishAlert>({ modal: false, animation: null }),
  }),
  within("Find/Prefab/MonthlyCardAlert", { MonthlyCardAlert: page<MonthlyCardAlert>({ animation: null }) }),
  within("Find/Prefab/FlipCard", {
    FlipCard: popup<FlipCardAlert>({ file: "FlipCardAlert", modal: false, animation: null }),
  }),
  within("Find/Prefab/PayAlert", { PayAlert: popup<PayAlert>({ animation: null }) }),
  within("Find/Prefab/Treasure", {
    KeyExchangeAlert: popup<KeyExchangeAlert>({ modal: false, animation: null }),
    KeyWatchVideoAlert: popup<KeyExchangeAlert>({
      file: "KeyRewardVideoAlert",
      modal: false,
      animation: null,
    }),
    TreasurePreview: popup<TreasurePreview>({ modal: false, animation: null }),
    TreasureAlert: popup<TreasureListAlert>({ file: "TreasureListAlert", modal: false, animation: null }),
  }),
  within("Find/Prefab/MoneyReward", {
    MoneyReward: popup<MoneyReward>({ modal: false, animation: null, autoRelease: true }),
  }),
  within("Gift", { GiftWeeklyRule: sheet<GiftWeelyRule>() }),
  within("Dress", {
    CardSkinMp4Popup: popup<CardSkinMp4Popup>({
      modal: false,
      animation: null,
      autoRelease: true,
      closeOnModalTap: false,
    }),
  }),
  within("Vip/Prefabs", {
    Vip: page<Vip>({ animation: null, autoRelease: true }),
    VipUidChoose: page<VipUidChoose>({ animation: null }),
    VipBaseExplain: popup(),
    VipPlusExplain: popup<VipPlusExplain>(),
  }),
  within("Vip/Prefabs/Privileges", {
    VipNameplatePreview: popup(),
    VipChatBubblePreview: popup<VipChatBubblePreview>(),
    VipNicknamePreview: popup<VipNicknamePreview>(),
    VipCountDownPreview: popup<VipCountDownPreview>(),
    VipGiftPreview: popup<VipGiftPreview>(),
    VipEnterEffectPreview: popup<VipEnterEffectPreview>(),
    VipShuffleFreePreview: popup(),
    VipNameplatePlusPreview: popup(),
    VipUidPreview: popup<VipUidPreview>(),
    VipAvatarPreview: popup(),
    VipTitlePreview: popup(),
    VipRebatePreview: popup(),
  }),
);
