import { makeAutoObservable } from "mobx";

/** What the player has not read yet. The home page and the chat meet here without knowing each other. */
class Unread {
  /** The number for the friends tab, as the chat counts it. */
  total = 0;
  /** System mails, as the home page last heard from the server. */
  mails = 0;

  constructor() {
    makeAutoObservable(this);
  }

  setTotal(count: number): void {
    this.total = count;
  }

  setMails(count: number): void {
    this.mails = count;
  }
}

export const UnreadStore = new Unread();
