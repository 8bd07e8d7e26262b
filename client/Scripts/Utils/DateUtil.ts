import { ServerDate } from "client/Scripts/Service/serverTime";
import { paddingTime } from "./util/time";

export class DateUtil {
  /** Fills the first of each token of a pattern as "YYYY/MM/DD HH:mm:ss", by the server's calendar. Numbers are seconds. */
  static formatDate(dateOrSeconds: Date | number, pattern: string): string {
    const date = new ServerDate(
      typeof dateOrSeconds === "number" ? dateOrSeconds * 1000 : Number(dateOrSeconds),
    );
    return pattern
      .replace("YYYY", String(date.getFullYear()))
      .replace("MM", paddingTime(date.getMonth() + 1))
      .replace("DD", paddingTime(date.getDate()))
      .replace("HH", paddingTime(date.getHours()))
      .replace("mm", paddingTime(date.getMinutes()))
      .replace("ss", paddingTime(date.getSeconds()));
  }
}
