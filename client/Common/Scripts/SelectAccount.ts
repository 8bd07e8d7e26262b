import { component, Component, type Node } from "engine";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { Need } from "client/Scripts/Utils/need";
import { SyncPromise } from "client/Scripts/Utils/SyncPromise";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { AccountOrigin, type AccountCard, type LinkedAccount } from "./AccountCard";

/** Lets a person with two accounts keep one of them or both. */
@component("SelectAccount")
export class SelectAccount extends Component {
  miniGame!: AccountCard;
  miniGameSelect!: Node;
  app!: AccountCard;
  appSelect!: Node;

  /** The origins of the chosen accounts, added up. */
  private accountSelect = 0;
  private accounts: LinkedAccount[] = [];
  /** Only fetched here: each `AccountCard` draws its own record as soon as it is known. */
  private readonly records = new Need(
    this,
    () => UserCache.recordsOf(this.accounts),
    () => {},
    {
      tells: true,
      once: true,
    },
  );
  private readonly donePromise = new SyncPromise<true>();

  getDonePromise(): Promise<true> {
    return this.donePromise.promise;
  }

  /** A choice can be made at once, also while the records do not come. */
  init(accounts: LinkedAccount[]): Promise<void> {
    this.accounts = accounts;
    for (const account of accounts)
      (account.from === AccountOrigin.MiniGame ? this.miniGame : this.app).show(account);
    return this.records.ask();
  }

  /** `origin` comes from the tapped row. */
  onSelect(_event: unknown, origin: string): void {
    this.accountSelect ^= Number(origin);
    this.miniGameSelect.active = (this.accountSelect & AccountOrigin.MiniGame) > 0;
    this.appSelect.active = (this.accountSelect & AccountOrigin.App) > 0;
  }

  onConfirm(): void {
    const { accountSelect: type, donePromise, accounts } = this;
    if (type) {
      const data = accounts.find(({ from }) => from === type);
      UIUtil.getInstance().showSaveAccountAlert({ type, data, donePromise });
    } else {
      uiManager.toast("至少选择一个账号");
    }
  }
}
