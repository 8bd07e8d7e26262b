import type { Point } from "engine";
import { blankPng } from "engine/blankPng";
import type { Chance } from "server/chance";
import { Rooms } from "server/features/party/rooms";
import { coverScreen } from "../disturb";
import { LOOKED_AGAIN_MS, type TestGame } from "../play";
import { commandTest } from "../returns/lostAnswers";
import { staleAmongOthers } from "../returns/others";
import { isView } from "../views";
import { disagreements, garbledTexts, isBuried, isWorthTelling, wrongPurse } from "./checks";
import { placeOf, pointOn, sightOf, type Control, type Sight } from "./controls";
import { Curiosity } from "./Curiosity";
import { isDead } from "./deadButtons";
import { calmDown, tellsOfMishap } from "./mishaps";
import { noteAttendance, PLACES } from "./whereabouts";

const TYPED = [
  "",
  " ",
  "你好",
  "一起玩吧",
  "123456",
  "10000002",
  "1002",
  "7",
  "0",
  "-1.5",
  "13800138000",
  "<b>&%s😀",
  "长".repeat(300),
];
const PHOTO = await blankPng({ width: 400, height: 300 });
/** Besides the exits, these lead on towards the home page. */
const ONWARD = /next|^Modal|确定|确认|知道了/i;
/** Claims, draws and throws, whose tokens open the further views of an activity. */
const REWARDING = /^\/(act_api|task_api)\/(?!.*get_)/;
/** How many steps a finding shows. */
const TRAIL = Number(process.env["TRAIL"] ?? 10);
/** Milliseconds after which late answers and reconnects are through. It takes 13 s to notice a lost heartbeat. */
const REST_MS = 16_000;
/** Milliseconds for which the player looks on at a game at most. */
const WATCH_MS = 900_000;
/** Steps in which the home page must be found. At a table they take seconds each, so a game can end meanwhile. */
const [WAY_HOME, WAY_FROM_TABLE] = [200, 1000];

/** A player who tries everything, and notes what is wrong. */
export class Wanderer {
  /** What is wrong, each with the steps that led to it. */
  readonly findings = new Map<string, string[]>();
  readonly reached = new Set<string>();
  taps = 0;
  /** From a mishap to the next rest. Meanwhile a button may be waiting for an earlier answer. */
  isDisturbed = false;
  private readonly trail: { line: string; requestsBefore: number }[] = [];
  readonly curiosity: Curiosity;
  private readonly startedAt = performance.now();
  /** How many entries of `game.opened` have been looked at. */
  private openings = 0;
  private lastKey = "";
  /** The server's purse after the player's last tap that changed it. */
  private purseDealt = "";

  constructor(
    private readonly game: TestGame,
    private readonly chance: Chance,
    isFavourite: (place: string) => boolean,
  ) {
    this.curiosity = new Curiosity(chance, isFavourite);
  }

  /** Played so far; the nights between two visits do not count. */
  get seconds(): number {
    return Math.round((performance.now() - this.startedAt) / 1000);
  }

  note(step: string): void {
    const line = `${this.seconds}s ${step}`;
    this.trail.push({ line, requestsBefore: this.game.requests.length });
    console.log("[wander]", line);
  }

  report(finding: string): void {
    if (this.findings.has(finding)) return;
    const steps = this.trail.slice(-TRAIL).map(({ line, requestsBefore }, at, all) => {
      const asked = this.game.requests
        .slice(requestsBefore, all[at + 1]?.requestsBefore)
        .filter(isWorthTelling);
      return asked.length ? `${line} → ${[...new Set(asked)].join(" ")}` : line;
    });
    this.findings.set(finding, steps);
  }

  async step(): Promise<void> {
    const { purse } = this;
    const sight = sightOf(this.game);
    const ranked = this.curiosity.rank(sight);
    // Pages are turned to the last one, which may be the only one with a way out.
    const pager = ranked.filter(({ key, node }) => key === this.lastKey && /next/i.test(node.name));
    const control = await this.useFirst(this.chance.happens(0.85) ? [...pager, ...ranked] : ranked, sight);
    this.lastKey = control?.key ?? "";
    if (purse === this.purse) return;
    this.note(`the server's purse goes from ${purse} to ${this.purse}`);
    // The next view may fetch the purse anyway, and hide that this one forgot to.
    if (!this.isDisturbed) await this.rest();
  }

  /** Keeps still until client and server agree. The bots play on meanwhile, so one look would not do. */
  async rest(): Promise<void> {
    this.note("rests");
    // A start that failed and was given up ends here, as a closed app would.
    if (this.isDisturbed && this.game.scene === "Loading") await this.reload();
    let differences: string[] = [];
    for (let look = 0; look < 4; look++) {
      await this.game.advance(this.isDisturbed ? REST_MS : look * look * 2000);
      differences = await disagreements(this.game);
      if (!differences.length) break;
    }
    // What others do, or the server by itself, shows when the client next looks at the purse.
    if (differences.length && this.purse !== this.purseDealt) {
      for (let waited = 0; waited < LOOKED_AGAIN_MS && wrongPurse(this.game).length; waited += 5000)
        await this.game.advance(5000);
      differences = await disagreements(this.game);
    }
    for (const difference of differences) this.report(`At rest in ${placeOf(this.game)}, ${difference}`);
    this.look();
    this.isDisturbed = false;
    if (differences.length) await this.reload();
  }

  /** Looks on while others do what the open page shows. */
  async watchOthers(): Promise<void> {
    this.note("watches others");
    const stale = await staleAmongOthers(this.game, this.chance);
    if (stale.length) this.report(`Others' deeds do not show in ${placeOf(this.game)}: ${stale.join(", ")}`);
    this.look();
  }

  async reload(): Promise<void> {
    this.note("reloads");
    // Without a line the start would only say so, and a mishap may still be on its way.
    calmDown(this.game);
    if (this.isDisturbed) await this.game.advance(5000);
    await this.game.reload({ upTo: "greeted" });
  }

  /** A page comes above everything for longer than a fault may last. */
  async coverScreen(): Promise<void> {
    this.note("a page covers everything");
    await coverScreen(this.game, 15);
  }

  /** By taps alone, and first by those that look like a way out. */
  async goHome(): Promise<void> {
    this.note("heads home");
    const tries = new Map<string, number>();
    const cost = ({ name, kind, isExit }: Control) => {
      const leadsOn = isExit || ONWARD.test(name.split("/").at(-1)!);
      return (1 + (tries.get(name) ?? 0)) * (leadsOn ? 1 : 4) + (kind === "backdrop" ? 0.2 : 0);
    };
    let toLeave = sightOf(this.game).view;
    for (let spent = 0; placeOf(this.game) !== "TabRoot";) {
      spent += 1 / (this.isAtTable ? WAY_FROM_TABLE : WAY_HOME);
      if (spent > 1) {
        this.report(`No way out of ${placeOf(this.game)}: ${this.game.texts().slice(-12).join(" | ")}`);
        return this.reload();
      }
      const sight = sightOf(this.game);
      const controls = this.chance.shuffled(sight.controls).toSorted((a, b) => cost(a) - cost(b));
      const used = await this.useFirst(controls, sight);
      if (used) tries.set(used.name, (tries.get(used.name) ?? 0) + 1);
      if (toLeave.valid) continue;
      // The same view may lie in the pile many times.
      tries.clear();
      toLeave = sightOf(this.game).view;
    }
  }

  private get purse(): string {
    return `${this.game.me.coin}/${this.game.me.diamond}`;
  }

  private get isAtTable(): boolean {
    return this.game.scene !== "Home";
  }

  /** The first of them that a finger gets at. */
  private async useFirst(controls: Control[], sight: Sight): Promise<Control | undefined> {
    const { game, curiosity } = this;
    const askedBefore = game.requests.length;
    let point: Point | undefined;
    const control = controls.find((one) => (point = pointOn(game, one)) ?? curiosity.missed(one));
    const { purse } = this;
    if (control && point) await this.use(control, point);
    const { calendar } = game.world;
    const hasDealt = game.requests.slice(askedBefore).some(await commandTest());
    // The server pays by itself in the first minute of a day, and when a game has ended that the player has left.
    if (purse !== this.purse && hasDealt && calendar.seconds > calendar.startOf(calendar.today) + 60)
      this.purseDealt = this.purse;
    await this.type();
    // A view that waits for the server is not there yet.
    if (game.device.network.latency) await game.advance(300);
    if (control) curiosity.used(control, sight, sightOf(game));
    if (control && game.requests.slice(askedBefore).some((route) => REWARDING.test(route)))
      curiosity.rewarded(control);
    this.look();
    await this.linger(!control);
    return control;
  }

  private async linger(mustWait: boolean): Promise<void> {
    const { game, chance } = this;
    const isLively = this.isAtTable || PLACES.includes(game.top);
    if (isLively && chance.happens(0.05)) await this.watch();
    else if (isLively && chance.happens(0.15)) await game.advance(chance.between(5000, 25_000));
    else if (mustWait || this.isAtTable || chance.happens(0.05))
      await game.advance(chance.between(500, 4000));
    else return;
    this.look();
  }

  /** A running game, until a view comes up or it is over. */
  private async watch(): Promise<void> {
    const { game } = this;
    const isRunning = () =>
      game.world.part(Rooms).of(game.uid)?.isGaming || game.world.whereabouts(game.uid).game_info.rid;
    const place = placeOf(game);
    for (let waited = 0; waited < WATCH_MS && isRunning() && placeOf(game) === place; waited += 20_000)
      await game.advance(20_000);
  }

  private async use(control: Control, point: Point): Promise<void> {
    const { game, chance } = this;
    const { kind, name } = control;
    this.taps++;
    // The tap may leave a game that has only just come up.
    noteAttendance(game);
    game.device.chosenFiles = [new File([PHOTO], "photo.png", { type: "image/png" })];
    if (kind === "list" || (kind === "surface" && chance.happens(0.4))) return this.drag(control, point);
    const manner = chance.pick([{ times: 2 }, { settle: false }, { hold: 900 }]);
    if (chance.happens(0.12)) {
      this.note(`${name} ${JSON.stringify(manner)}`);
      return game.tapAt(point, manner);
    }
    this.note(name);
    if (kind !== "button" || this.isDisturbed) return game.tapAt(point);
    if (await isDead(game, control)) this.report(`A button does nothing: ${name}`);
  }

  /** Into the field that has the keyboard, if any. */
  private async type(): Promise<void> {
    const box = this.game.engine.EditBox.focused;
    if (!box) return;
    const text = this.chance.pick(TYPED);
    this.note(`types "${text.slice(0, 12)}"`);
    box.enter(text);
    if (this.chance.happens(0.5)) box.confirm();
    else box.blur();
    await this.game.settle();
  }

  private async drag({ name }: Control, from: Point): Promise<void> {
    const { game, chance } = this;
    const by = { x: chance.between(-350, 350), y: chance.between(-400, 800) };
    this.note(`${name} drags by ${by.x}, ${by.y}`);
    await game.swipe(from, { x: from.x + by.x, y: from.y + by.y }, { ms: 150 });
  }

  private look(): void {
    const { game } = this;
    this.reached.add(game.top);
    for (const [name] of game.opened.slice(this.openings))
      if (isView(name) && game.services.uiManager.getUI(name)) this.reached.add(name);
    this.openings = game.opened.length;
    for (const text of garbledTexts(game)) this.report(`${placeOf(game)} says "${text}"`);
    if (isBuried(game)) this.report(`${game.top} lies under a popup`);
    for (const error of game.surprises) {
      if (this.isDisturbed && tellsOfMishap(error)) game.allowError(error);
      else this.report(`Logged: ${error}`);
    }
  }
}
