/*
 * Runs the friends' script with a `wx` of its own, which shares a canvas with the game and
 * receives the game's messages and touches as events of the host.
 */
import { sync } from "testing/hosts/operations";
import type { SimulatedHost } from "testing/hosts/SimulatedHost";
import { OffscreenCanvas, RealFunction } from "./sandbox";

/** Runs a package's script for the player's friends. It gets their records when the host emits "Friends". */
export function openDataContext(host: SimulatedHost, script: string): object {
  const canvas = new OffscreenCanvas(1, 1);
  const on = (event: string) => sync(["function"], (listener) => void host.listenersOf(event).add(listener));
  const wx = host.strict({
    getSharedCanvas: sync([], () => canvas),
    onMessage: on("OpenDataMessage"),
    onTouchStart: on("TouchStart"),
    onTouchMove: on("TouchMove"),
    onTouchEnd: on("TouchEnd"),
    getFriendCloudStorage: sync(["object"], ({ success }) => host.listenersOf("Friends").add(success)),
  });
  // The script runs before `postMessage` is handed out, so the listeners it adds at its start miss
  // no message.
  new RealFunction("wx", script)(wx);
  const postMessage = sync(["object"], (message) => host.emit("OpenDataMessage", message));
  return host.strict({ postMessage }, { canvas }, "openData.");
}
