import { reportOnce } from "./core/report";
import { host } from "./host";

/** Text by key that outlives the page. A full or forbidden store is logged and otherwise reads as empty. */
export const storage = {
  get: (key: string): string | null => attempt("get", () => host().storage.getItem(key)) ?? null,
  set: (key: string, text: string): void => attempt("set", () => host().storage.setItem(key, text)),
  remove: (key: string): void => attempt("remove", () => host().storage.removeItem(key)),
  clear: (): void => attempt("clear", () => host().storage.clear()),
};

function attempt<T>(what: string, work: () => T): T | undefined {
  try {
    return work();
  } catch (error) {
    reportOnce(error, `storage ${what}`);
    return undefined;
  }
}
