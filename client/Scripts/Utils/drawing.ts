import type { Component, Stop } from "engine";
import { observe } from "./observe";

/**
 * A place where a component shows one thing after the other, as a row does with players. Each `show` takes the place of
 * the one before, and draws again whenever an observable value that it read has changed.
 */
export class Drawing {
  private stop: Stop | null = null;

  constructor(private readonly owner: Component) {}

  show(draw: () => unknown): void {
    this.end();
    this.stop = observe(this.owner, draw);
  }

  end(): void {
    this.stop?.();
    this.stop = null;
  }
}
