/*
 * Opens two decorated components on the stage and closes them oldest first, to check that
 * AppContext follows the newest one still enabled.
 */
import { Component, Node, stage } from "engine";
import "engine/testing";
import { expect, test, vi } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { AppContext, SceneType, setScene } from "./AppContext";
import { TeamStore } from "./TeamStore";

test("the newest open screen counts, in whatever order they close", () => {
  vi.spyOn(console, "log").mockReturnValue();
  @setScene(SceneType.Match)
  class Lobby extends Component {}
  @setScene(() => SceneType.Zoz)
  class Game extends Component {}

  const open = (type: typeof Lobby) => {
    const node = new Node();
    node.add(type);
    stage.root.append(node);
    return node;
  };
  const lobby = open(Lobby);
  TeamStore.update({ matchType: MatchType.Single });
  expect([AppContext.scene, AppContext.matchType]).toEqual([SceneType.Match, MatchType.Single]);
  const game = open(Game);
  // The team names no game, so the scene decides. The lobby's `Single` no longer counts, because
  // the team's match type is read only in the Match scene.
  expect([AppContext.gameType, AppContext.matchType]).toEqual([GamePlayType.Angry, 0]);
  lobby.active = false;
  expect(AppContext.scene).toBe(SceneType.Zoz);
  game.active = false;
  expect(AppContext.scene).toBe(SceneType.Other);
});
