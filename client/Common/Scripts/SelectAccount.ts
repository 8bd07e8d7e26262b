import { component, Component, type Node } from "engine";
import { Api } from "client/Scripts/Service/Api";
import type { Result } from "client/Scripts/Service/http";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { Need } from "client/Scripts/Utils/need";
import { SyncPromise } from "client/Scripts/Utils/SyncPromise";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { AccountOrigin, type AccountCard, type AccountRecord, type LinkedAccount } from "./AccountCard";

/** Lets a person with two accounts keep one of them or both. */
@component("SelectAccount")
export class SelectAccount extends Component {
  miniGame!: AccountCard;
  miniGameSelect!: Node;
  app!: AccountCard;
  appSelect!: Node;

  /** The origins of the chosen accounts, added up. */
  private accountSelect = 0;
  private userInfos: AccountRecord[] = [];
  private readonly users = new Need(this, () => this.fetch(), this.addRecords, { tells: true, once: true });
  private readonly donePromise = new SyncPromise<true>();

  getDonePromise(): Promise<true> {
    return this.donePromise.promise;
  }

  /** A choice can be made at once, also while the records do not come. */
  init(accounts: LinkedAccount[]): Promise<void> {
    this.show(accounts);
    return this.users.ask();
  }

  private fetch(): Promise<Result<UserInfo[]>> | null {
    return this.userInfos.length ? Api.getOthersUserInfo(this.userInfos.map(({ uid }) => uid)) : null;
  }

  private addRecords(users: readonly UserInfo[]): void {
    const known = new Map(users.map((user) => [user.uid, user]));
    this.show(this.userInfos.map((account) => ({ ...known.get(account.uid), ...account })));
  }

  private show(records: AccountRecord[]): void {
    this.userInfos = records;
    for (const record of records) this.cardOf(record).show(record);
  }

  /** `origin` comes from the tapped row. */
  onSelect(_event: unknown, origin: string): void {
    this.accountSelect ^= Number(origin);
    this.miniGameSelect.active = (this.accountSelect & AccountOrigin.MiniGame) > 0;
    this.appSelect.active = (this.accountSelect & AccountOrigin.App) > 0;
  }

  onConfirm(): void {
    const { accountSelect: type, donePromise, userInfos } = this;
    if (type) {
      const data = userInfos.find(({ from }) => from === type);
      UIUtil.getInstance().showSaveAccountAlert({ type, data, donePromise });
    } else {
      uiManager.toast("至少选择一个账号");
    }
  }

  private cardOf({ from }: AccountRecord): AccountCard {
    return from === AccountOrigin.MiniGame ? this.miniGame : this.app;
  }
}
