import type { Chance } from "server/chance";
import { Refusal } from "server/feature";
import { Games } from "server/features/match/games";
import type { Other } from "../Other";
import type { TestGame } from "../play";
import { actsOf } from "./acts";
import { shortenGames } from "./shortGames";
import { hasPlayed, isPlaying, isWaiting } from "./whereabouts";

const FRIENDS = [10_000_002, 10_000_003, 10_000_006];
const BEAT_MS = 500;
/** How likely somebody acts in a beat: mostly, while the player plays, waits for others, and goes on elsewhere. */
const [USUALLY, PLAYING, WAITING, ON_THE_WAY] = [0.008, 0.03, 0.1, 0.3];
/** What leads the player to another place comes so many times as often as the rest. */
const LEADING = 6;
/** How likely another friend does the same some seconds later: two questions at once are more than twice one. */
const ECHO = 0.4;
const ECHO_MS = [500, 9000] as const;

/**
 * Other players, who do to the player whatever the game lets them, at any moment: also while the game starts. The
 * player himself is among them, on another device.
 */
export class Company {
  private readonly friends = new Map<number, Other>();
  private readonly shortenGames: () => void;
  private isAway = false;

  constructor(
    private readonly game: TestGame,
    private readonly chance: Chance,
    private readonly note: (act: string) => void,
  ) {
    for (const uid of FRIENDS) game.world.players.set(uid, { coin: 1_000_000 });
    this.shortenGames = shortenGames(game.world, chance);
  }

  /** From now on, until the test ends. */
  come(): void {
    setInterval(() => this.beat(), BEAT_MS);
  }

  /** Nobody does anything meanwhile. */
  async pause(happening: () => Promise<unknown>): Promise<void> {
    this.isAway = true;
    await happening();
    this.isAway = false;
  }

  private beat(): void {
    const { chance } = this;
    this.shortenGames();
    this.takeSeats();
    if (this.isAway || !chance.happens(this.likelihood)) return;
    const all = [...FRIENDS, this.game.uid].flatMap((uid) =>
      Object.keys(this.actsOf(uid)).map((name) => ({ uid, name })),
    );
    const { uid, name } = chance.weighted(all, (one) => (one.name.startsWith("starts") ? LEADING : 1));
    const other = chance.pick(FRIENDS.filter((friend) => friend !== uid));
    void this.act(uid, name);
    if (chance.happens(ECHO)) setTimeout(() => this.act(other, name), chance.between(...ECHO_MS));
  }

  /** A game begins when all its players are there. Nobody moves for the friends but the server. */
  private takeSeats(): void {
    const games = this.game.world.part(Games);
    for (const uid of FRIENDS) games.tableOf(uid)?.enter(uid);
  }

  private get likelihood(): number {
    const { game } = this;
    const isStarting = ["", "First", "Loading"].includes(game.scene);
    if (isStarting || game.isChangingScene || hasPlayed(game)) return ON_THE_WAY;
    if (isWaiting(game)) return WAITING;
    return isPlaying(game) ? PLAYING : USUALLY;
  }

  private actsOf(uid: number): ReturnType<typeof actsOf> {
    return actsOf(this.game.world, this.game.uid, uid, this.chance);
  }

  private async act(uid: number, name: string): Promise<void> {
    try {
      const friend = await this.friend(uid);
      const act = this.actsOf(uid)[name];
      if (!act) return;
      await act(friend);
      this.note(`${uid} ${name}`);
    } catch (error) {
      // The rules forbid it at this moment, or a mishap that was meant for the player has met this friend.
      if (!(error instanceof Refusal)) this.friends.delete(uid);
    }
    // The other device must not keep the player online when this one is cut off.
    if (uid !== this.game.uid) return;
    this.friends.get(uid)?.disconnect();
    this.friends.delete(uid);
  }

  private async friend(uid: number): Promise<Other> {
    const friend = this.friends.get(uid) ?? (await this.game.other(uid));
    this.friends.set(uid, friend);
    friend.rid = this.game.world.whereabouts(uid).party_info.rid;
    return friend;
  }
}
