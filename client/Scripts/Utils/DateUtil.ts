import { paddingTime } from "./util/time";

export class DateUtil {
  /** Fills the first of each token of a pattern as "YYYY/MM/DD HH:mm:ss". Numbers are seconds here. */
  static formatDate(dateOrSeconds: Date | number, pattern: string): string {
    const date = typeof dateOrSeconds === "number" ? new Date(dateOrSeconds * 1000) : dateOrSeconds;
    return pattern
      .replace("YYYY", String(date.getFullYear()))
      .replace("MM", paddingTime(date.getMonth() + 1))
      .replace("DD", paddingTime(date.getDate()))
      .replace("HH", paddingTime(date.getHours()))
      .replace("mm", paddingTime(date.getMinutes()))
      .replace("ss", paddingTime(date.getSeconds()));
  }
}
