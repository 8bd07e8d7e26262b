/*
 * Reports events and user properties to a collector, posting each at once. The device id is
 * settled on construction, while the account and common properties apply from the moment they are
 * set.
 */
import { gameEvents, randomHex, storage } from "engine";
import { post } from "./LogClient";

const ID_KEY = "analytics_distinct_id";

type Properties = Record<string, unknown>;

/** Sends named events, each with the player's ids and the common properties. */
export class AnalyticsClient {
  private readonly distinctId: string;
  private account = "";
  private common: Properties = {};

  constructor(
    private readonly collector: string,
    private readonly project: string,
  ) {
    // A stored id is reused, so the same installation keeps its id across starts until storage is
    // cleared.
    this.distinctId = storage.get(ID_KEY) || randomHex(16);
    storage.set(ID_KEY, this.distinctId);
    gameEvents.on("show", () => this.track("app_show"));
    gameEvents.on("hide", () => this.track("app_hide"));
  }

  getDistinctId(): string {
    return this.distinctId;
  }

  login(account: string): void {
    this.account = account;
  }

  setUserProperties(properties: Properties): void {
    // User properties travel without the common ones, which only events carry.
    this.send({ type: "user", properties });
  }

  setSuperProperties(properties: Properties): void {
    this.common = { ...this.common, ...properties };
  }

  track(event: string, properties: Properties = {}): void {
    // On equal names the event's own property beats the common one.
    this.send({ type: "event", event, properties: { ...this.common, ...properties } });
  }

  private send(record: object): void {
    const { project, distinctId, account } = this;
    post(this.collector, { project, distinctId, account, time: Date.now(), ...record });
  }
}
