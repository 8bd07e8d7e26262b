import { component, Component, gameEvents } from "engine";
import type { Button, Label, Node, Prefab, Sprite } from "engine";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app, lookUp, paced } from "../App";
import type { ImageComponent } from "../common/ImageComponent";
import { PlayerStateUrls, SELF_POS } from "../constants";
import { reqExchangeCard, succeeds } from "../net/requests";
import { GameState } from "../net/wire";
import { Pool, setSpriteLocalUrl } from "../ZozUtils";
import { PlayerList, seats, type Seat } from "./PlayerList_DUMP";
import type { PlayerNameCtrl } from "./PlayerNameCtrl";

/** Seconds that an exchange card takes to be shown, and what that costs of the time to choose. */
const [OPENING_DELAY, ExchangeCardEffectTime] = [3.1, 3];
/** How far below the partner's seat the partner's head stands, in the table's units. */
const PARTNER_DROP = 200;

/** Lets the player pick whom to swap hands with. */
@component("ExchangeCardCtrl")
export class ExchangeCardCtrl extends Component {
  contentNode!: Node;
  headRoot!: Node;
  headPrefab!: Prefab<HeadSelectCtrl>;
  titleLabel!: Label;

  private pool!: Pool<HeadSelectCtrl>;
  /** Seconds left to choose. */
  private time = 0;
  private hasExchangeFlag = false;

  override onLoad(): void {
    this.pool = new Pool(this.headPrefab, 4, this);
    this.listen(ZozEmitter, "UpdateGameState", (state) => state === GameState.Exchange || this.close());
    this.listen(gameEvents, "hide", () => this.stopTimer());
  }

  override update(dt: number): void {
    if (this.contentNode.active) this.count(this.time - dt);
  }

  open(delay = OPENING_DELAY): void {
    this.hasExchangeFlag = false;
    this.stopTimer();
    // The time is read now: a snapshot that arrives during the delay has part of it taken off already.
    const seconds = app.gameData.stateLeftTime / 1000 - (delay > 0 ? ExchangeCardEffectTime : 0);
    this.after(paced(delay), () => {
      this.contentNode.active = true;
      this.layOutHeads();
      this.count(seconds);
    });
  }

  close(): void {
    this.stopTimer();
    this.contentNode.active = false;
    this.showPartner(true);
  }

  /** One choice goes out for each opening, unless it is refused. The exchange's push closes the picker. */
  async choose(uid: number): Promise<void> {
    if (this.hasExchangeFlag) return;
    this.hasExchangeFlag = true;
    this.hasExchangeFlag = await succeeds(reqExchangeCard(uid));
  }

  private layOutHeads(): void {
    this.pool.putChildren(this.headRoot);
    this.showPartner(false);
    for (const seat of seats()) {
      if (seat.player.uid === app.gameData.viewer) continue;
      const { x, y } = seat.place;
      this.pool.take(this.headRoot, { x, y: y === SELF_POS.y ? y - PARTNER_DROP : y }).initInfo(seat);
    }
  }

  /** All other heads cover their seats. The partner's stands below his, and he is to be there only once. */
  private showPartner(isShown: boolean): void {
    const seat = PlayerList.seatOf(app.gameData.getMyTeamGamer()?.uid ?? 0);
    if (seat) seat.opacity = isShown ? 255 : 0;
  }

  private count(seconds: number): void {
    this.time = seconds;
    if (seconds < 0) this.close();
    else this.titleLabel.text = `${Math.floor(seconds)}s`;
  }
}

/** One player to choose. Those who are out are shown, and cannot be chosen. */
@component("HeadSelectCtrl")
export class HeadSelectCtrl extends Component {
  headImg!: ImageComponent;
  playerNameCtrl!: PlayerNameCtrl;
  outSprite!: Sprite;
  /** The arrow that points at it. */
  spineNode!: Node;
  selectedBtn!: Button;

  private uid = 0;
  private readonly user = new Latest(this);

  async initInfo({ player, tagColor }: Seat): Promise<void> {
    this.uid = player.uid;
    this.spineNode.active = this.selectedBtn.interactable = !player.isOut;
    this.headImg.node.color = player.isOut ? 0x888888 : 0xffffff;
    setSpriteLocalUrl(this.outSprite, PlayerStateUrls[player.state]);
    this.playerNameCtrl.setTag(tagColor);
    if ((await this.user.of(lookUp(player))) === GONE) return;
    this.headImg.setUrl(player.avatarUrl);
    this.playerNameCtrl.setInfo(player.nickname, player.gender);
  }

  onClickListener(): void {
    this.node.enclosing(ExchangeCardCtrl)?.choose(this.uid);
  }
}
