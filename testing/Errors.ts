import { format } from "node:util";

type Pattern = string | RegExp;

/** What is logged as an error, thrown or rejected with nobody to catch it, from now until `stop`. */
export class Errors {
  readonly logged: string[] = [];
  private readonly expected: Pattern[] = [];
  private readonly allowed: Pattern[] = [];
  private readonly console = { error: console.error, log: console.log, info: console.info };
  private readonly uncaught = (error: unknown) => this.add("Nobody caught:", error);

  constructor() {
    console.error = (...parts: unknown[]) => this.add(...parts);
    // The client logs every request.
    if (!process.env["LOG"]) console.log = console.info = () => {};
    process.on("unhandledRejection", this.uncaught).on("uncaughtException", this.uncaught);
  }

  expect(pattern: Pattern): void {
    this.expected.push(pattern);
  }

  allow(pattern: Pattern): void {
    this.allowed.push(pattern);
  }

  /** Those so far that were neither expected nor allowed. */
  get surprises(): string[] {
    const known = [...this.expected, ...this.allowed];
    return this.logged.filter((error) => !known.some((pattern) => fits(error, pattern)));
  }

  /** Gives what the test has to answer for. */
  stop(): string[] {
    Object.assign(console, this.console);
    process.off("unhandledRejection", this.uncaught).off("uncaughtException", this.uncaught);
    const missed = this.expected.filter((pattern) => !this.logged.some((error) => fits(error, pattern)));
    return [...this.surprises, ...missed.map((pattern) => `An expected error did not come: ${pattern}`)];
  }

  private add(...parts: unknown[]): void {
    const error = format(...parts.map((part) => (part instanceof Error ? briefly(part) : part)));
    if (!this.logged.includes(error)) this.logged.push(error);
  }
}

/** Without the frames of libraries, and without the whole sources that a failed build hangs on its error. */
function briefly({ stack, message, cause }: Error): string {
  const lines = (stack ?? message).split("\n").filter((line) => !/^ +at .*(node_modules|node:)/.test(line));
  return [...lines, ...(cause instanceof Error ? [`Because: ${briefly(cause)}`] : [])].join("\n");
}

function fits(error: string, pattern: Pattern): boolean {
  return typeof pattern === "string" ? error.includes(pattern) : pattern.test(error);
}
