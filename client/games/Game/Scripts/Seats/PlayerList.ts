/*
 * Builds the seats from the store's gamers and turns game events into effects between them. init()
 * takes the seat order and a matching list of positions, fills playerMap and has place() set the
 * nodes; the lookups and event handlers read that map, so before init() and after clear() they
 * find nobody. Effects between two players go through between(), which needs both seats, and are
 * drawn by ui from points in this node's coordinates; the super demand uses world coordinates
 * instead. At most one target choice is held at a time, and a transfer or a rebuild of the seats
 * closes it.
 */
import { component, Component, stage, type Node, type Point, type Prefab } from "engine";
import type { CardInfo, PushMessage } from "client/Scripts/Service/classicWire";
import type { CardType } from "client/Scripts/Service/Constant";
import { GamerState, GameState, type PushEvent } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";
import { GameStore, isAlive } from "client/Scripts/Store/GameStore";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import type { GameUIManager } from "../Manager/GameUIManager";
import { nameOf } from "./names";
import { Player } from "./Player";
import { seatPositions } from "./SeatLayoutConfig";
import { TargetChoice } from "./TargetChoice";

type Transferred = PushMessage<PushEvent.Transfer>;

/** From the middle of a seat to the top of its running clock. */
const SEAT_RADIUS = 74;

/** The seats round the table, and what happens between them. A player without a seat is passed over. */
@component("PlayerList")
export class PlayerList extends Component {
  playerPrefab!: Prefab<Player>;
  choosePlayerMask!: Prefab<TargetChoice>;
  /** Its node has the same coordinates as this one. */
  ui!: GameUIManager;

  /** By uid, in seat order. */
  readonly playerMap = new Map<number, Player>();
  /**
   * Runs parallel to playerMap: the seat at index i of the map stands at positions[i]. init() sets
   * both together, so an index from the map is in range here.
   */
  private positions: readonly Point[] = [];
  private choice: TargetChoice | null = null;
  /** The card counter. On a short screen it would cover the topmost seats. */
  private counter: Node | null = null;

  override onEnable(): void {
    this.whileEnabled.listen(stage.events, "resized", async () => {
      // The card counter moves with the frame.
      await stage.nextFrameEnd();
      // The list may have been destroyed while the frame was awaited.
      if (this.valid) this.place();
    });
  }

  /**
   * Can be called again for another game, since it starts by removing the old seats. The counter
   * must be known before place() runs, which measures it.
   */
  init(counter: Node): void {
    this.clear();
    this.counter = counter;
    const gamers = GameStore.getGamerSeat();
    this.positions = seatPositions(gamers.length);
    // Gamers beyond the last position get no seat. A count without a table gives no positions and
    // so no seats at all, while 3v3 has six positions whatever the count.
    for (const [index, gamer] of gamers.slice(0, this.positions.length).entries()) {
      const seat = this.playerPrefab.create().need(Player);
      seat.init(gamer, index);
      this.node.append(seat.node);
      this.playerMap.set(seat.uid, seat);
    }
    this.place();
    void GameStore.getPlayerBaseInfo();
  }

  private place(): void {
    // A missing or hidden counter sets no limit: with Infinity, the Math.min below leaves y as it
    // is.
    const ceiling = this.counter?.active ? this.counter.worldBox.y : Infinity;
    // Turns the world height into this node's coordinates and keeps the whole clock below the
    // counter. With the counter's edge at 1000 and this node at 640, highest is 1000 - 640 - 74 =
    // 286, so a seat meant for 430 goes to 286 and one at -169 stays.
    const highest = ceiling - this.node.worldPosition.y - SEAT_RADIUS;
    for (const [index, { node }] of [...this.playerMap.values()].entries()) {
      const { x, y } = this.positions[index]!;
      node.place(x, Math.min(y, highest));
    }
  }

  clear(): void {
    // Comes first because the choice's node is a child of this one. Once destroyed, its close()
    // would return early and leave the picks and the mask message as they were.
    this.hideChooseTargetView();
    this.playerMap.clear();
    this.node.destroyChildren();
  }

  /** Gives every seat the look of a player who is in the game and makes their own moves. */
  reset(): void {
    for (const seat of this.playerMap.values()) {
      seat.setGamingUI();
      // Hands over a copy, so that the seat's present gamer object is not changed in place.
      seat.setGamer({ ...seat.gamer, isDeposit: false });
    }
  }

  /** During a super demand the clock runs for everybody who still owes a card. */
  updateCurrentState(): void {
    // Both halves are needed: the state alone does not tell who was asked, and the list may still
    // be filled when the state has moved on.
    const isSuperAsk =
      GameStore.getState() === GameState.SelectSuperAskCard && GameStore.getAskForArray().length > 0;
    const owes = (uid: number) =>
      GameStore.getAskForArray().some((one) => one.uid === uid && !one.have_give_card);
    for (const gamer of GameStore.getGamer()) {
      const seat = this.playerMap.get(gamer.uid);
      seat?.setGamer(gamer);
      // A dead player's seat still gets the new data, but its clock is not touched. Outside a
      // super demand the argument is undefined, so nothing is decided for the seat here.
      if (isAlive(gamer)) seat?.updateCurrent(isSuperAsk ? owes(gamer.uid) : undefined);
    }
  }

  getPosition(uid: number): Point | null {
    const node = this.playerMap.get(uid)?.node;
    // A fresh point, so an effect under way keeps its start and end when place() moves the seat.
    return node ? { x: node.x, y: node.y } : null;
  }

  getPositions(...uids: number[]): (Point | null)[] {
    return uids.map((uid) => this.getPosition(uid));
  }

  getWorldPosition(uid: number): Point | null {
    return this.playerMap.get(uid)?.node.worldPosition ?? null;
  }

  showChooseTargetView(type: CardType, count = 1): void {
    this.hideChooseTargetView();
    this.choice = this.choosePlayerMask.create().need(TargetChoice);
    this.node.append(this.choice.node);
    // All seats go in, the viewer's own too; open() itself sorts out who may be picked for this
    // card.
    this.choice.open([...this.playerMap.values()], type, count);
  }

  hideChooseTargetView(): void {
    this.choice?.close();
    this.choice = null;
  }

  /** Small cards fly to the other players while the hand is dealt. */
  onDeal(): void {
    // The position cannot be null here, because uid comes from a seat in the map.
    for (const { uid, gamer } of this.playerMap.values())
      if (uid !== GameStore.getUid()) this.ui.showDeal(this.getPosition(uid)!, gamer.cards_number);
  }

  onTakeCard(uid: number, card?: CardInfo | null): void {
    const seat = this.getPosition(uid);
    if (seat) this.ui.showOtherTakeCard(seat, card);
  }

  onGiveCard(uid: number, card: CardInfo): void {
    const seat = this.getPosition(uid);
    if (seat) this.ui.showOtherGiveCard(seat, card, uid);
  }

  onExchange(uid: number, other: number): void {
    AudioUtil.playBeUseCard(other);
    this.between(uid, other, (from, to) => this.ui.showExchangeCard(from, to));
  }

  onBeAsk(asker: number, asked: number): void {
    AudioUtil.playBeUseCard(asked);
    this.between(asker, asked, (from, to) => this.ui.showOtherAskCard(asker, from, to));
  }

  onBeAskWithCard(giver: number, receiver: number): void {
    this.between(giver, receiver, (from, to) => this.ui.showAskedCard(from, to));
  }

  onBeSuperAsk({ play_card_uid: asker, ask_for_array: asked = [] }: PushMessage<PushEvent.GiveCard>): void {
    const from = this.getWorldPosition(asker);
    // Somebody asked who has no seat yields an empty array, which flatMap drops, so targets can be
    // shorter than asked.
    const targets = asked.flatMap(({ uid }) => this.getWorldPosition(uid) ?? []);
    AudioUtil.playAudio(AudioName.SuperAsk);
    if (from) this.ui.showOtherSuperAskCard(from, targets);
    // A watcher's store uid can be that of a player at the table, so the uid alone would not do to
    // open the card view.
    const mine = asked.find(({ uid }) => uid === GameStore.getUid() && !GameStore.isWatcher);
    // No view opens for a player who has given already or holds no cards, as there would be
    // nothing to choose.
    if (mine && !mine.have_give_card && GameStore.findGamer(mine.uid)?.cards_number)
      this.ui.showSuperAskCard(GameStore.getHandCards(), nameOf(asker) ?? "对手", asker);
    // Must be stored before updateCurrentState(), which reads the list back from the store to
    // decide whose clock runs.
    GameStore.setAskForArray(asked);
    this.updateCurrentState();
  }

  onBeTransfer(message: Transferred): void {
    const { transfer_uid: uid, be_transfer_uid: target, action_count: count } = message;
    this.transfer(message, (from, to) => {
      AudioUtil.playBeUseCard(target);
      this.ui.showOtherTransfer(uid, from, to, count);
      if (Account.isSelf(target)) this.ui.showTransfer(uid);
    });
  }

  onBeSuperTransfer(message: Transferred): void {
    this.transfer(message, (from, to) => {
      this.ui.showOtherSuperTransfer(message.transfer_uid, from, to, message.action_count);
      if (Account.isSelf(message.be_transfer_uid)) this.ui.showSuperTransfer();
    });
  }

  /** The seat turns grey when the smoke has cleared. */
  async onZadoDead(uid: number): Promise<void> {
    const seat = this.playerMap.get(uid);
    if (!seat) return;
    seat.updateCurrent(false);
    await this.ui.showOtherZadoExplode(this.getPosition(uid)!);
    // The seat was looked up before the wait, and clear() may have destroyed it during the
    // explosion.
    if (seat.valid) seat.setState(GamerState.Dead);
  }

  setPlayerState(uid: number, state: GamerState): void {
    this.playerMap.get(uid)?.setState(state);
  }

  showSuperExchangeAnim(first: number, second: number): void {
    // The points are not used. between() serves as the check that both seats exist, on which the
    // two lookups below rely.
    this.between(first, second, () => {
      this.playerMap.get(first)!.showSuperExchangeAnim("first");
      this.playerMap.get(second)!.showSuperExchangeAnim("second");
    });
  }

  hideSuperExchangeAnim(): void {
    for (const seat of this.playerMap.values()) seat.hideSuperExchangeAnim();
  }

  /**
   * The list is the whole truth of the moment: a seat whose openid is not in it has its microphone
   * hidden. A seat without an openid never shows one.
   */
  setPlayerMicVisible(speaking: string[]): void {
    for (const { micNode, openid } of this.playerMap.values())
      micNode.active = !!openid && speaking.includes(openid);
  }

  private transfer(message: Transferred, show: (from: Point, to: Point) => void): void {
    // Happens even if one of the two has no seat, so the view does not stay open after the server
    // has taken the card.
    this.hideChooseTargetView();
    this.between(message.transfer_uid, message.be_transfer_uid, (from, to) => {
      this.ui.showActionCount(message.action_count, to);
      show(from, to);
    });
  }

  private between(one: number, other: number, show: (from: Point, to: Point) => unknown): void {
    const [from, to] = this.getPositions(one, other);
    // The points are objects, so a seat at 0, 0 still counts as found.
    if (from && to) show(from, to);
  }
}
