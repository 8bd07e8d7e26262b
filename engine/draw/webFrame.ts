import { Component } from "../core/component";
import { component } from "../core/registry";
import { stage } from "../core/stage";
import { host, type HostPage } from "../host";

/** A web page that the host lays over its node, above all that is painted. Mini-game hosts show none. */
@component("WebFrame")
export class WebFrame extends Component {
  private address = "";
  private page: HostPage | null = null;

  get url(): string {
    return this.address;
  }
  set url(url: string) {
    this.address = url;
    this.close();
    if (this.running) this.open();
  }

  override onEnable(): void {
    this.whileEnabled.listen(stage.events, "frame-end", () => this.page?.place(this.node.worldBox));
    this.open();
  }

  override onDisable(): void {
    this.close();
  }

  private open(): void {
    // Any other kind of address could run as a script of the game's own page.
    if (/^https?:\/\//.test(this.address)) this.page = host().openPage?.(this.address) ?? null;
  }

  private close(): void {
    this.page?.close();
    this.page = null;
  }
}
