import { reportOnce } from "./core/report";
import { host } from "./host";

/** What a full or forbidden store did not take. */
const unsaved = new Map<string, string>();

/** Text by key that outlives the page; where the store fails, which is logged, it lasts as long as the page. */
export const storage = {
  get: (key: string): string | null =>
    unsaved.get(key) ?? attempt("get", () => host().storage.getItem(key)) ?? null,
  set(key: string, text: string): void {
    unsaved.set(key, text);
    attempt("set", () => {
      host().storage.setItem(key, text);
      unsaved.delete(key);
    });
  },
  remove(key: string): void {
    unsaved.delete(key);
    attempt("remove", () => host().storage.removeItem(key));
  },
  clear(): void {
    unsaved.clear();
    attempt("clear", () => host().storage.clear());
  },
};

function attempt<T>(what: string, work: () => T): T | undefined {
  try {
    return work();
  } catch (error) {
    reportOnce(error, `storage ${what}`);
    return undefined;
  }
}
