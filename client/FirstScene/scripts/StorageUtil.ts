import { storage } from "engine";

/** Local storage as JSON values. An absent, empty or broken text reads as null. */
export class StorageUtil {
  static getItem<T = unknown>(key: string): T | null {
    const text = storage.get(key);
    if (!text) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      console.error("StorageUtil getItem error", key, text);
      return null;
    }
  }

  static setItem(key: string, value: unknown): void {
    storage.set(key, JSON.stringify(value));
  }

  static removeItem(key: string): void {
    storage.remove(key);
  }
}
