import { component, Component, tween, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { UIView } from "client/Scripts/UI2/UIView2";
import { askFriendship } from "client/Scripts/Utils/askFriendship";
import { RodUroAudioList } from "client/Scripts/Utils/AudioName";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { RodUroAudioMgr } from "client/Scripts/Utils/RodUroAudioMgr";
import { shortName } from "../Global/RodUroMgr";

/** The coins take the room of the friend buttons where there are none. */
const COIN_SHIFT = 75;

/** One player's place and coins. */
@component("RodUroSettlementRow")
export class RodUroSettlementRow extends Component {
  labNickname!: Label;
  labCoin!: Label;
  labRank!: Label;
  iconRank!: Sprite;
  coins!: Node;
  avatarComp!: AvatarComp;
  btnAdd!: Node;
  bgSelf!: Node;
  /** The medals, from the first place on. */
  rankSprList: SpriteFrame[] = [];
  private uid = 0;

  /** Until the player's record comes it shows only the numbers. */
  init({ uid, rank, coin }: tmproom.LCRankItem): void {
    this.uid = uid;
    this.labCoin.text = String(coin);
    this.labRank.text = String(rank);
    this.iconRank.frame = this.rankSprList[rank - 1] ?? null;
    this.labRank.node.active = !this.iconRank.frame;
    this.bgSelf.active = Account.isSelf(uid);
    const user = UserCache.getUserInfo(uid);
    this.labNickname.text = shortName(user);
    if (user) this.avatarComp.init(user);
    this.btnAdd.active = !!user && !Account.isSelf(uid) && !user.is_my_friend;
  }

  @noRepeat()
  async onTouchAdd(): Promise<void> {
    await askFriendship(this.uid);
  }
}

/** A board of rows that unrolls under a title, which is stamped on it. */
export abstract class SettlementPopup<Params> extends UIView<Params> {
  sprTitle!: Node;
  mask!: Node;
  rows: RodUroSettlementRow[] = [];

  override onLoad(): void {
    const { sprTitle, mask } = this;
    const { height } = mask;
    Object.assign(sprTitle, { scale: 3.5, opacity: 0 });
    tween(sprTitle).to(0.04, { scale: 4 }).to(0.127, { scale: 1 }).start();
    tween(sprTitle).to(0.167, { opacity: 255 }).start();
    mask.height = 0;
    tween(mask).delay(0.167).to(0.15, { height }).start();
  }

  protected refresh(items: readonly tmproom.LCRankItem[]): void {
    const sorted = items.toSorted((a, b) => a.rank - b.rank);
    const { x } = this.rows[0]!.coins;
    for (const [index, row] of this.rows.entries()) row.node.active = index < sorted.length;
    observe(this, () => {
      for (const [index, item] of sorted.entries()) this.rows[index]?.init(item);
      const hasStranger = this.rows.some(({ btnAdd }) => btnAdd.active);
      for (const { coins } of this.rows) coins.x = hasStranger ? x : x + COIN_SHIFT;
    });
    // Who is a friend may have changed during the game.
    UserCache.recordsOf(items);
  }
}

interface IGameOverPopupParams {
  overInfo: tmproom.PushLCGameOver;
}

/** Everybody's place. The game goes back to its lobby when this closes. */
@component("RodUroGameOverPopup")
export class RodUroGameOverPopup extends SettlementPopup<IGameOverPopupParams> {
  override init({ overInfo }: IGameOverPopupParams): void {
    RodUroAudioMgr.ins.playAudio(RodUroAudioList.game_over);
    this.refresh(overInfo.rankArray);
  }
}

interface ISelfSettlementPopupParams {
  rank: number;
  winCoin: number;
}

/** For a user who is out while the others play on. */
@component("RodUroSelfSettlementPopup")
export class RodUroSelfSettlementPopup extends SettlementPopup<ISelfSettlementPopupParams> {
  override init({ rank, winCoin }: ISelfSettlementPopupParams): void {
    this.refresh([{ uid: Account.getUid(), rank, coin: winCoin }]);
  }
}
