import { component, Component, type Node } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { noRepeat } from "client/Scripts/Utils/decorators";
import type { SyncPromise } from "client/Scripts/Utils/SyncPromise";
import { granted } from "client/Scripts/ZozAdaptor/showRefusal";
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
    const kept = await granted(Api.chooseAccount(this.choice.type));
    if (!kept) return;
    // The record is stored, so that the next start signs in with the chosen account.
    const { new_uid: uid, sid, sid_new = Account.getSidNew() } = kept;
    Account.setAuthInfo({ ...Account.getAuthInfo(), uid, sid, sid_new });
    this.node.destroy();
    this.choice.donePromise.resolve(true);
  }

  reSelect(): void {
    this.node.destroy();
  }
}
