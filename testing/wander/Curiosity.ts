import type { Node } from "engine";
import type { Chance } from "server/chance";
import type { Control, Sight } from "./controls";

/** The share of a control's worth that the control which reveals it inherits. */
const INHERITED = 0.85;
/** The same for a control that closes a view, of what lies beneath. */
const UNCOVERED = 0.55;
/** The player looks so many taps ahead. */
const FORESIGHT = 8;
/** A control that brings rewards counts as untried until it has brought so many. */
const MOST_REWARDS = 3;
/** What an untried control is worth. Fields come first, so that a form is filled in before it is sent. */
const APPEAL = { field: 1.5, button: 1, part: 1, surface: 0.6, list: 0.3, backdrop: 0.03 };
const [EXIT_APPEAL, ELSEWHERE] = [0.1, 0.4];

/** The controls of one family or one place. */
interface Group {
  /** How many of them have been used since the last one that revealed something new. */
  dullness: number;
}

interface Memory {
  family: Group;
  appeal: number;
  place: Group;
  /** From 1 down, the more often no finger got at it. */
  reach: number;
  tries: number;
  rewards: number;
  /** What came on screen when it was last used. */
  reveals: Memory[];
  /** It closed its view when last used. Where that leads depends on what lies beneath. */
  closes: boolean;
  /** How often it has been taken as a way without anything untried being found. */
  detours: number;
  worth: number;
}

/** A map of the controls seen so far, which steers the player to the nearest untried one. */
export class Curiosity {
  private readonly memories = new Map<string, Memory>();
  private readonly families = new Map<string, Group>();
  private readonly places = new Map<string, Group>();
  /** The controls used since the last untried one. */
  private way: Memory[] = [];
  /** The controls of the open views, bottom first, and of the home page, which every way out leads to. */
  private readonly pile = new Map<Node, Memory[]>();
  private home: Memory[] = [];

  /** `isFavourite` tells the places that this player tries before the others. */
  constructor(
    private readonly chance: Chance,
    private readonly isFavourite: (place: string) => boolean,
  ) {}

  forgetClosed(): void {
    for (const view of this.pile.keys()) if (!view.valid) this.pile.delete(view);
  }

  /** The most promising first. */
  rank({ view, place, controls }: Sight): Control[] {
    const memories = controls.map((control) => this.memoryOf(control));
    if (!this.pile.has(view)) for (const one of controls) if (one.isAnswer) this.forget(one);
    this.forgetClosed();
    this.pile.delete(view);
    if (place === "TabRoot") this.home = memories;
    this.appraise(place);
    this.pile.set(view, memories);
    return this.chance.shuffled(controls).toSorted((a, b) => this.memoryOf(b).worth - this.memoryOf(a).worth);
  }

  used(control: Control, before: Sight, after: Sight): void {
    const memory = this.memoryOf(control);
    const [known, familiesBefore] = [new Set(before.controls.map(({ key }) => key)), this.families.size];
    const reveals = after.controls.filter(({ key }) => !known.has(key)).map((one) => this.memoryOf(one));
    const isBack = after.view !== before.view && (this.pile.has(after.view) || after.place === "TabRoot");
    if (isBack || reveals.length)
      Object.assign(memory, { reach: 1, closes: isBack, reveals: isBack ? [] : reveals });
    else if (memory.tries || memory.closes) memory.reach *= 0.6;
    const news = this.families.size - familiesBefore;
    memory.place.dullness = news > 1 ? 0 : memory.place.dullness + 1;
    if (memory.tries++) {
      if (!memory.closes) memory.detours++;
      this.way.push(memory);
      return;
    }
    memory.family.dullness = news ? 0 : memory.family.dullness + 1;
    for (const taken of this.way.splice(0).slice(-FORESIGHT)) taken.detours = 0;
  }

  /** The server gave something for it, so it and its like are worth trying again. */
  rewarded(control: Control): void {
    const memory = this.memoryOf(control);
    memory.family.dullness = memory.place.dullness = 0;
    if (++memory.rewards < MOST_REWARDS) memory.tries = 0;
  }

  /** No finger got at it. */
  missed(control: Control): void {
    this.memoryOf(control).reach *= 0.7;
  }

  /** What others ask leads elsewhere each time. */
  private forget(answer: Control): void {
    const memory = this.memoryOf(answer);
    memory.tries = memory.family.dullness = memory.place.dullness = 0;
    memory.appeal = this.appealOf(answer);
  }

  private appraise(place: string): void {
    const all = [...this.memories.values()];
    for (const one of all) {
      const wear =
        (1 + 12 * one.tries) * (1 + one.family.dullness ** 2 / 1.5) * (1 + one.place.dullness / 25);
      one.worth = (one.appeal * one.reach) / wear;
    }
    const ways = all.filter(({ reveals }) => reveals.length);
    this.inherit(ways);
    const beneath = UNCOVERED * Math.max(...[this.home, ...this.pile.values()].map(bestOf));
    for (const one of all)
      if (one.closes && one.place === this.places.get(place))
        one.worth = Math.max(one.worth, beneath * one.reach);
    this.inherit(ways);
  }

  private inherit(ways: Memory[]): void {
    for (let round = 0, isSettled = false; round < FORESIGHT && !isSettled; round++) {
      isSettled = true;
      for (const way of ways) {
        const inherited = (INHERITED * bestOf(way.reveals) * way.reach) / (1 + way.detours ** 2 / 4);
        if (inherited > way.worth) [way.worth, isSettled] = [inherited, false];
      }
    }
  }

  private memoryOf(control: Control): Memory {
    let memory = this.memories.get(control.key);
    if (!memory) {
      const [family, place] = [groupOf(this.families, control.family), groupOf(this.places, control.place)];
      const [appeal, closes] = [this.appealOf(control), control.isExit];
      memory = {
        family,
        place,
        appeal,
        closes,
        reach: 1,
        tries: 0,
        rewards: 0,
        reveals: [],
        detours: 0,
        worth: 0,
      };
      this.memories.set(control.key, memory);
    }
    return memory;
  }

  /** With a little luck, so that each seed goes its own way. */
  private appealOf({ kind, place, isExit, isAnswer }: Control): number {
    const isLiked = isAnswer || this.isFavourite(place);
    const appeal = isExit ? EXIT_APPEAL : APPEAL[kind] * (isLiked ? 1 : ELSEWHERE);
    return appeal * (0.8 + 0.2 * this.chance.next());
  }
}

function groupOf(groups: Map<string, Group>, name: string): Group {
  if (!groups.has(name)) groups.set(name, { dullness: 0 });
  return groups.get(name)!;
}

function bestOf(memories: Memory[]): number {
  let best = 0;
  for (const { worth } of memories) if (worth > best) best = worth;
  return best;
}
