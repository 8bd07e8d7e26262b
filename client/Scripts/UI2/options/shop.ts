import { page, popup, sheet } from "../UIType";

/** Store, gifts, dress and VIP. */
export const shopViews = {
  // Find
  Store: page("Find", "Prefab/Store/StoreAlert", { animation: null }),
  MyInviteListAlert: page("Find", "Prefab/InviteFriend/MyInviteListAlert", { animation: null }),
  LevelRewardAlert: page("Find", "Prefab/LevelReward/LevelRewardAlert", { animation: null }),
  MonthlyCardAlert: page("Find", "Prefab/MonthlyCardAlert/MonthlyCardAlert", { animation: null }),
  InviteFriendPage: page("Find", "Prefab/InviteFriend/InviteFriendPage", { animation: null }),
  FlipCard: popup("Find", "Prefab/FlipCard/FlipCardAlert", { modal: false, animation: null }),
  PayAlert: popup("Find", "Prefab/PayAlert/PayAlert", { animation: null }),
  InviteRewardAlert: popup("Find", "Prefab/InviteFriend/InviteRewardAlert", {
    modal: false,
    animation: null,
  }),
  InviteFriendRule: popup("Find", "Prefab/InviteFriend/InviteRuleAlert", { modal: false, animation: null }),
  DressDialog: popup("Find", "Prefab/Store/DressDialog", { animation: null }),
  KeyExchangeAlert: popup("Find", "Prefab/Treasure/KeyExchangeAlert", { modal: false, animation: null }),
  KeyWatchVideoAlert: popup("Find", "Prefab/Treasure/KeyRewardVideoAlert", { modal: false, animation: null }),
  TreasurePreview: popup("Find", "Prefab/Treasure/TreasurePreview", { modal: false, animation: null }),
  TreasureAlert: popup("Find", "Prefab/Treasure/TreasureListAlert", { modal: false, animation: null }),
  InviteFriend: popup("Find", "Prefab/InviteFriend/InviteFriendAlert", { modal: false, animation: null }),
  LevelReward: popup("Find", "Prefab/LevelReward/LevelReward", {
    modal: false,
    animation: null,
    autoRelease: true,
  }),
  StoreDialog: popup("Find", "Prefab/Store/StoreDialog", { modal: false, animation: null }),
  MoneyReward: popup("Find", "Prefab/MoneyReward/MoneyReward", {
    modal: false,
    animation: null,
    autoRelease: true,
  }),
  LevelRewardFinishAlert: popup("Find", "Prefab/LevelReward/LevelRewardFinishAlert", {
    modal: false,
    animation: null,
  }),
  RingItemPreview: sheet("Find", "Prefab/Store/RingItemPreview"),

  // Gift
  GiftWeeklyRule: sheet("Gift", "Prefab/GiftWeeklyRule"),

  // Dress
  CardSkinMp4Popup: popup("Dress", "Prefab/CardSkinMp4Popup", {
    modal: false,
    animation: null,
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // Vip
  Vip: page("Vip", "Prefabs/Vip", { animation: null, autoRelease: true }),
  VipUidChoose: page("Vip", "Prefabs/VipUidChoose", { animation: null }),
  VipBaseExplain: popup("Vip", "Prefabs/VipBaseExplain"),
  VipPlusExplain: popup("Vip", "Prefabs/VipPlusExplain"),
  VipNameplatePreview: popup("Vip", "Prefabs/Privileges/VipNameplatePreview"),
  VipChatBubblePreview: popup("Vip", "Prefabs/Privileges/VipChatBubblePreview"),
  VipNicknamePreview: popup("Vip", "Prefabs/Privileges/VipNicknamePreview"),
  VipCountDownPreview: popup("Vip", "Prefabs/Privileges/VipCountDownPreview"),
  VipGiftPreview: popup("Vip", "Prefabs/Privileges/VipGiftPreview"),
  VipEnterEffectPreview: popup("Vip", "Prefabs/Privileges/VipEnterEffectPreview"),
  VipShuffleFreePreview: popup("Vip", "Prefabs/Privileges/VipShuffleFreePreview"),
  VipNameplatePlusPreview: popup("Vip", "Prefabs/Privileges/VipNameplatePlusPreview"),
  VipUidPreview: popup("Vip", "Prefabs/Privileges/VipUidPreview"),
  VipAvatarPreview: popup("Vip", "Prefabs/Privileges/VipAvatarPreview"),
  VipTitlePreview: popup("Vip", "Prefabs/Privileges/VipTitlePreview"),
  VipRebatePreview: popup("Vip", "Prefabs/Privileges/VipRebatePreview"),
};
