import { component, Component, type Node } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { uiManager } from "client/Scripts/UI2/UIManager2";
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
  private readonly donePromise = new SyncPromise<true>();

  getDonePromise(): Promise<true> {
    return this.donePromise.promise;
  }

  async init(accounts: LinkedAccount[]): Promise<void> {
    // A choice can be made at once, also when the records do not come.
    this.show(accounts);
    const [error, users] = await Api.getOthersUserInfo(accounts.map(({ uid }) => uid));
    if (!this.valid) return;
    if (error) {
      uiManager.toast(error.getMessage());
      return;
    }
    const known = new Map(users.map((user) => [user.uid, user]));
    this.show(accounts.map((account) => ({ ...known.get(account.uid), ...account })));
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
