import type { Label } from "engine";

/**
 * Writes a text that time changes, as "刚刚", "剩3天" or a countdown, and keeps it true for as long as it is seen. A row
 * that is used again tells its new text.
 */
export function tellTime(label: Label, text: () => string): void {
  const write = () => void (label.text = text());
  label.stopTimer();
  label.every(1, write);
  write();
}
