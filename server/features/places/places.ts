import { FriendState } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import { Games } from "server/features/match/games";
import { membersOf, Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { Searches } from "server/features/party/searches";
import { doingOf } from "server/features/presence/doing";
import { GAME_GONE } from "server/table/tables";
import type { World } from "server/world";

const OWN_GAME = "你还有一局游戏没有结束";

/**
 * Where players may go. Every command that leads to a game asks here first, so that a player has one game at a time, at
 * a card table or in a party room, and one search. Being in a team, or talking in a party room, is neither of them.
 */
export class Places {
  constructor(private readonly world: World) {}

  /** The player founds a team or joins one, and no longer waits or searches for a party game. */
  joinTeam(uid: number, join: () => kmatch.TeamInfo): kmatch.TeamInfo {
    this.checkNotPlaying(uid);
    const team = join();
    this.leaveResults(uid);
    this.stopWaiting(uid);
    return team;
  }

  /** The player goes to another party room, where a card game can go on, but not the search for a party game. */
  enterRoom<Result>(uid: number, enter: () => Result): Result {
    if (this.isInPartyGame(uid)) throw new Refusal(500, OWN_GAME);
    const result = enter();
    this.world.part(Searches).leave(uid);
    return result;
  }

  /** A member of a team gets ready for its next game, or takes that back. */
  getReady(uid: number): void {
    this.leaveResults(uid);
    this.checkNotPlaying(uid);
  }

  /** A team begins to search, or a custom room to play. The members stand up from the party games they were waiting for. */
  gather<Result>(team: kmatch.TeamInfo, begin: () => Result): Result {
    const members = membersOf(team);
    this.checkFree(members, team.owner);
    const result = begin();
    for (const uid of members) this.stopWaiting(uid);
    return result;
  }

  /** Players take a place at a party game, or begin to search for one; `asker` is the one among them who is told why not. */
  checkFree(uids: readonly number[], asker = uids[0]!): void {
    this.leaveResults(asker);
    this.checkNotPlaying(asker);
    for (const uid of uids) {
      this.checkNotPlaying(uid, asker);
      if (this.isSearching(uid))
        throw new Refusal(500, uid === asker ? "你正在匹配中" : `${this.nameOf(uid)}正在匹配中`);
    }
  }

  /** The player wants to see a game of others. */
  watch(uid: number): void {
    if (this.isPlaying(uid)) throw new Refusal(GAME_GONE, OWN_GAME);
  }

  /** What friends and clan mates see of the player before they invite him. Bots are busy: they follow no invitation. */
  stateOf(uid: number): FriendState {
    if (isBot(uid)) return doingOf(this.world, uid) ? FriendState.InGame : FriendState.Offline;
    if (!this.world.online().includes(uid)) return FriendState.Offline;
    return this.isPlaying(uid) ? FriendState.InGame : FriendState.Online;
  }

  private checkNotPlaying(uid: number, asker = uid): void {
    if (this.isPlaying(uid))
      throw new Refusal(500, uid === asker ? OWN_GAME : `${this.nameOf(uid)}还在游戏中`);
  }

  private isPlaying(uid: number): boolean {
    return !!this.world.part(Games).tableOf(uid)?.isPlaying(uid) || this.isInPartyGame(uid);
  }

  private isInPartyGame(uid: number): boolean {
    return !!this.world.part(Rooms).of(uid)?.isPlaying(uid);
  }

  private isSearching(uid: number): boolean {
    const team = this.world.part(Teams).of(uid);
    return team?.teamState === kmatch.TeamState.Matching || this.world.part(Searches).has(uid);
  }

  /** The player stays in the party room, but stands up from its game and drops out of every search for one. */
  private stopWaiting(uid: number): void {
    this.world.part(Searches).leave(uid);
    this.world.part(Rooms).of(uid)?.leaveGame(uid);
  }

  /** The player goes on to something else, and leaves a table that he only stayed at to see the results. */
  private leaveResults(uid: number): void {
    const table = this.world.part(Games).tableOf(uid);
    if (!table?.isPlaying(uid)) table?.leave(uid);
  }

  private nameOf(uid: number): string {
    return this.world.players.get(uid).nickname;
  }
}
