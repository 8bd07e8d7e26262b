/*
 * Takes one pool through put, get and clear, while a component logs which hook ran and whether its
 * node still had a parent.
 */
import { expect, test } from "vitest";
import { Component, Node, NodePool } from "engine";

class Coin extends Component {
  calls: string[] = [];
  unuse() {
    this.calls.push(`unuse ${this.node.parent ? "in place" : "detached"}`);
  }
  reuse(value: number) {
    this.calls.push(`reuse ${value}`);
  }
}

test("a pool hands a node out once, tells its component, and passes over destroyed ones", () => {
  const pool = new NodePool(Coin);
  const [coin, broken] = [new Node(), new Node()];
  coin.add(Coin);
  new Node().append(coin);
  pool.put(coin);
  pool.put(coin);
  pool.put(broken);
  // Destroyed while it is the last one in, so `get(5)` pops it first and must go on to the coin.
  broken.destroy();
  expect(pool.get(5)).toBe(coin);
  expect(coin.need(Coin).calls).toEqual(["unuse detached", "reuse 5"]);
  expect(pool.get()).toBeNull();
  pool.put(coin);
  pool.clear();
  expect([coin.valid, pool.size]).toEqual([false, 0]);
});
