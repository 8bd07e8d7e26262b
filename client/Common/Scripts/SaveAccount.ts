import { component, Component, type Node } from "engine";
import { Api } from "client/Scripts/Service/Api";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { SyncPromise } from "client/Scripts/Utils/SyncPromise";
import type { AccountCard, LinkedAccount } from "./AccountCard";

export interface AccountChoice {
  /** The origins of the accounts to keep, added up. */
  type: number;
  /** The one account to keep; nothing when it is both. */
  data?: LinkedAccount | undefined;
  /** The done promise of the dialog in which the choice was made. */
  donePromise: SyncPromise<true>;
}

/** Confirms a choice of accounts before the other account is deleted. */
@component("SaveAccount")
export class SaveAccount extends Component {
  chooseOne!: Node;
  card!: AccountCard;
  chooseTwo!: Node;

  private choice!: AccountChoice;

  init(choice: AccountChoice): void {
    this.choice = choice;
    this.chooseOne.active = !!choice.data;
    this.chooseTwo.active = !choice.data;
    if (choice.data) this.card.show(choice.data);
  }

  getDonePromise(): Promise<true> {
    return this.choice.donePromise.promise;
  }

  @noRepeat()
  async onConfirm(): Promise<void> {
    const kept = await this.choose();
    if (!kept) return;
    // The record is stored, so that the next start signs in with the chosen account.
    const { new_uid: uid, sid, sid_new = Account.getSidNew() } = kept;
    Account.setAuthInfo({ ...Account.getAuthInfo(), uid, sid, sid_new });
    this.node.destroy();
    this.choice.donePromise.resolve(true);
  }

  /** The answer signs the player in with the account that is kept. If it is lost, the same choice is made again. */
  private async choose(): Promise<AnswerOf<"/user/choose_account"> | null> {
    const [error, kept] = await Api.chooseAccount(this.choice.type);
    if (!error) return kept;
    uiManager.toast(error.getMessage());
    await error.outcome;
    return error.outcome && this.valid ? this.choose() : null;
  }

  reSelect(): void {
    this.node.destroy();
  }
}
