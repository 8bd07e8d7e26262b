import { Refusal } from "./feature";

/** The fields of a form post, read strictly: what does not fit is refused by name. */
export class Fields<in Name extends string = string> {
  private readonly values: ReadonlyMap<string, string>;

  constructor(form: string) {
    this.values = new Map(new URLSearchParams(form));
  }

  has(name: Name): boolean {
    return this.values.has(name);
  }

  text(name: Name, fallback?: string): string {
    const value = this.values.get(name) ?? fallback;
    if (value === undefined) throw new Refusal(400, `缺少参数: ${name}`);
    return value;
  }

  whole(name: Name, fallback?: number): number {
    const value = this.text(name, fallback?.toString());
    if (!/^-?\d{1,15}$/.test(value)) throw new Refusal(400, `参数错误: ${name}`);
    return Number(value);
  }

  flag(name: Name): boolean {
    return ["true", "1"].includes(this.text(name, "false"));
  }

  /** Numbers joined by commas. */
  list(name: Name): number[] {
    const value = this.text(name);
    if (!value) return [];
    if (!/^\d{1,15}(,\d{1,15})*$/.test(value)) throw new Refusal(400, `参数错误: ${name}`);
    return value.split(",").map(Number);
  }

  entries(): [string, string][] {
    return [...this.values];
  }
}

/** The rows that a request asks for. */
export function pageOf<Row>(rows: readonly Row[], fields: Fields<"offset" | "limit">): Row[] {
  const offset = Math.max(0, fields.whole("offset", 0));
  return rows.slice(offset, offset + Math.max(0, fields.whole("limit")));
}
