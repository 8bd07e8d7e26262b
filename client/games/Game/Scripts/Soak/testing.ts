import type { Node } from "engine";
import type { Chance } from "server/chance";
import type { Game, Target } from "testing";
import { centreOf, Screen } from "testing/Screen";

/** What the table may offer, the most pressing first, and how a player answers it. */
const OFFERS: [shown: Target, answer: (hands: Hands, chance: Chance) => Promise<unknown>][] = [
  ["继续观战", (hands) => hands.tap("继续观战")],
  ["OrderSelector", (hands) => hands.tap("OrderSelector", "Button")],
  ["DisarmZado", (hands) => hands.tap("DisarmZado", "Button")],
  ["btn_confirm", (hands) => hands.tap("btn_confirm")],
  [
    "给Ta",
    async (hands, chance) => {
      if (chance.happens(0.3)) await hands.drag("CardList", "DiscardPile");
      else if (await hands.tap("CardList", "CardControl")) await hands.tap("给Ta");
    },
  ],
  [/^请选择\d名玩家$/, (hands) => hands.tap("ChooseArrow")],
  [
    "Canvas/TakeCard",
    async (hands, chance) => {
      const way = chance.next();
      if (way < 0.3) await hands.tap("Canvas/TakeCard");
      else if (way < 0.4) await hands.drag("HandCardMoveLayer", "HandCardArea");
      else if (way < 0.6) await hands.drag("HandCardArea", "DiscardPile");
      else if (await hands.tap("HandCardArea", "CardControl")) await hands.tap("Canvas/GiveCard");
    },
  ],
  ["ReplaceHandCard", async (hands, chance) => chance.happens(0.2) && hands.tap("ReplaceHandCard", "Button")],
];

/** For soak tests: a player without a plan takes one of the offers on the screen, and knows nothing else. */
export async function tapSomething(game: Game, chance: Chance): Promise<void> {
  await OFFERS.find(([shown]) => game.shows(shown))?.[1](new Hands(game, chance), chance);
}

/** Touches what a finger can get at, and lets be what it cannot: the table moves on while the player aims. */
class Hands {
  constructor(
    private readonly game: Game,
    private readonly chance: Chance,
  ) {}

  /** The target, or any node in it that has such a component. */
  async tap(target: Target, component?: string): Promise<boolean> {
    const point = this.reach(this.nodes(target, component));
    if (!point) return false;
    await this.game.tapAt(point, { settle: false });
    await this.game.advance(100);
    return true;
  }

  /** Any card in `from`. */
  async drag(from: Target, to: Target): Promise<void> {
    const { touches } = this.game.engine;
    const start = this.reach(this.nodes(from, "CardControl"));
    if (!start) return;
    const end = centreOf(this.game.find(to));
    touches.start(1, start);
    for (const part of [0.1, 0.5, 1]) {
      touches.move(1, { x: start.x + (end.x - start.x) * part, y: start.y + (end.y - start.y) * part });
      await this.game.advance(100);
    }
    touches.end(1, end);
  }

  private nodes(target: Target, component?: string): Node[] {
    const found = this.game.findAll(target);
    return component ? found.flatMap((root) => root.all(component).map(({ node }) => node)) : found;
  }

  private reach(nodes: Node[]) {
    const screen = new Screen(this.game.engine);
    const points = this.chance.shuffled(nodes.filter(({ live }) => live)).map((node) => screen.reach(node));
    return points.find((point) => typeof point !== "string");
  }
}
