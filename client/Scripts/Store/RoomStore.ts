import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { UserStatus } from "client/Scripts/Service/Constant";

/** Where the player stands, for hosts that show it to friends. */
class RoomStoreClass {
  private roomInfo = { gid: 0, rid: 0, status: UserStatus.FREE };

  /** A team is either gathered in a group or in a custom room. */
  update(team: { gid: number } | { rid: number }): void {
    this.roomInfo = { gid: 0, rid: 0, ...team, status: UserStatus.FREE };
  }

  getGid(): number {
    return this.roomInfo.gid;
  }

  getRid(): number {
    return this.roomInfo.rid;
  }

  getStatus(): UserStatus {
    return this.roomInfo.status;
  }

  setStatus(status: UserStatus): void {
    this.roomInfo.status = status;
  }

  isInGame(status: UserStatus): boolean {
    return [UserStatus.MATCHING, UserStatus.GAMING, UserStatus.GAME_OVER].includes(status);
  }

  /** How the present game was started, for one host's statistics. */
  getStartType(): string {
    return "match";
  }

  isShowTutorial(key: string): boolean {
    return !!StorageUtil.getItem(key);
  }

  setTutorialState(key: string, shown: boolean): void {
    StorageUtil.setItem(key, shown);
  }
}

export const RoomStore = new RoomStoreClass();
