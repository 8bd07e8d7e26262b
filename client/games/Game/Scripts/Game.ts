import { component, Component, type Label, type Node } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { Account } from "client/Scripts/Store/Account";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { GameStore } from "client/Scripts/Store/GameStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { Util } from "client/Scripts/Utils/Util";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { reqQuit, reqSync } from "./zado_req";

/** A player's place at the table. */
@component("TableSeat")
export class TableSeat extends Component {
  avatar!: AvatarComp;
  nameLabel!: Label;
}

/** The table of the classic game: who plays, and the way home. Cards are not dealt yet. */
@setScene(SceneType.Diru)
@component("Game")
export class Game extends Component {
  /** One group for each number of players. */
  fiveSeats!: Node;
  sixSeats!: Node;
  private readonly snapshot = new Latest(this);

  override onLoad(): void {
    services.uiManager.init();
    ZozEmitter.on(NetStateEvents.ReconnectSuccess, this.sync, this);
    this.sync();
  }

  override onDestroy(): void {
    ZozEmitter.targetOff(this);
  }

  private async sync(): Promise<void> {
    try {
      const snapshot = await this.snapshot.of(reqSync());
      if (snapshot === GONE) return;
      GameStore.gamers = snapshot.gamers;
      GameStore.match_type = snapshot.mode;
      await this.showPlayers();
    } catch (refusal) {
      showRefusal(refusal);
    }
  }

  /** The viewer sits nearest; the others follow in the order of play. */
  private async showPlayers(): Promise<void> {
    const uids = GameStore.getGamer().map(({ uid }) => uid);
    const users = await UserCache.getUserInfos(uids);
    if (!this.valid) return;
    const first = Math.max(uids.indexOf(Account.getUid()), 0);
    const group = uids.length > 5 ? this.sixSeats : this.fiveSeats;
    for (const one of [this.fiveSeats, this.sixSeats]) one.active = one === group;
    for (const [place, seat] of group.all(TableSeat).entries()) {
      const user = users.get(uids[(first + place) % uids.length] ?? 0);
      seat.node.active = !!user && place < uids.length;
      if (!user) continue;
      seat.avatar.init(user);
      VipNickName.of(seat.nameLabel).setNickName(Util.strClamp(user.nickname, 5), user.vip_level);
    }
  }

  @noRepeat()
  async back(): Promise<void> {
    await reqQuit().catch((refusal: unknown) => console.warn("quit", refusal));
    GameStore.reset();
    zozSocket.rid = 0;
    await AssetUtil.switchScene("Home");
  }
}
