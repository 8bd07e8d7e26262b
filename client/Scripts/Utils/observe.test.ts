/*
 * Checks how long each kind of following lasts: `react` on the component runs until the node is
 * destroyed, `observe` on `whileEnabled` only while the node is active. A board writes down what
 * it is told, and `after` empties that list with each change, so an expectation sees the effects
 * of one step alone.
 */
import { observable, runInAction } from "mobx";
import { expect, test } from "vitest";
import { Component, Node, stage } from "engine";
import "engine/testing";
import { observe, react } from "./observe";

const room = observable({ guests: 0 });

class Board extends Component {
  told: string[] = [];

  override onLoad(): void {
    react(this, () => room.guests >= 2, this.onFull);
  }

  override onEnable(): void {
    observe(this.whileEnabled, this.render);
  }

  private render(): void {
    this.told.push(`${room.guests} guests`);
  }

  private onFull(isFull: boolean): void {
    this.told.push(isFull ? "full" : "open");
  }
}

test("a view follows the store while it is enabled or lives, and catches up when it is shown again", () => {
  stage.run(new Node("scene"));
  const { node, told } = new Node().add(Board);
  const after = (change: () => unknown) => {
    runInAction(change);
    return told.splice(0);
  };
  stage.scene!.append(node);
  expect(told.splice(0)).toEqual(["open", "0 guests"]);
  expect(after(() => room.guests++)).toEqual(["1 guests"]);
  node.active = false;
  // The second guest turns the condition true, which the hidden board still hears; the drawing
  // waits until it is enabled again.
  expect(after(() => room.guests++)).toEqual(["full"]);
  expect(after(() => (node.active = true))).toEqual(["2 guests"]);
  node.destroy();
  expect(after(() => (room.guests = 0))).toEqual([]);
});
