import type { AnswerOf, Path } from "client/Scripts/Service/RouteTable";
import { Refusal } from "./feature";

export interface Fault {
  /** Answer only after so many milliseconds. */
  delay?: number;
  refuse?: { code: number; msg: string };
  /** Close the connection instead of answering. */
  drop?: boolean;
  /** How many requests it affects; all of them when absent. */
  times?: number;
}

export class Dropped extends Error {}

/** What a test wants to go wrong: by HTTP route ("/user/get_user_info"), by socket answer ("connector.BindUserRsp") or "*". */
export class Faults {
  private readonly planned = new Map<string, Fault>();
  /** Answers that replace those of the routes, by path. */
  readonly answers = new Map<string, unknown>();

  answer<P extends Path>(path: P, answer: AnswerOf<P>): void {
    this.answers.set(path, answer);
  }

  plan(name: string, fault: Fault): void {
    this.planned.set(name, { ...fault });
  }

  clear(): void {
    this.planned.clear();
    this.answers.clear();
  }

  async strike(name: string): Promise<void> {
    const key = this.planned.has(name) ? name : "*";
    const fault = this.planned.get(key);
    if (!fault) return;
    if (fault.times !== undefined && --fault.times <= 0) this.planned.delete(key);
    if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
    if (fault.drop) throw new Dropped(name);
    if (fault.refuse) throw new Refusal(fault.refuse.code, fault.refuse.msg);
  }
}
