/*
 * Walks through asking, refusing, asking again and agreeing, then through two players asking each
 * other. The steps build on one another within a single `Friends`.
 */
import { expect, test } from "vitest";
import { Friends } from "./friends";
import { World } from "server/world";

test("two players become friends when one agrees, or when each has asked the other", () => {
  const friends = new World().part(Friends);
  const [ann, bo, cy] = [10_000_001, 10_000_002, 10_000_003];
  // Looks at both circles, since a friendship is stored twice.
  const areFriends = (one: number, other: number) =>
    friends.of(one).friends.has(other) && friends.of(other).friends.has(one);

  friends.ask(ann, bo);
  expect(friends.of(bo).applicants).toContain(ann);
  friends.answer(bo, ann, false);
  expect(areFriends(ann, bo)).toBe(false);
  // The refusal has used up the application, so a later yes finds nothing to answer.
  expect(() => friends.answer(bo, ann, true), "it was refused").toThrow("申请已失效");
  friends.ask(ann, bo);
  friends.answer(bo, ann, true);
  expect(areFriends(ann, bo)).toBe(true);
  expect(() => friends.ask(ann, bo)).toThrow("你们已经是好友了");

  friends.ask(ann, cy);
  friends.ask(cy, ann);
  expect(areFriends(ann, cy)).toBe(true);
  expect(friends.of(cy).applicants).not.toContain(ann);
});
