import type { Fields } from "./form";

/**
 * Every HTTP route by its path, for the client and the local server alike. A feature adds its own beside its
 * requests, and leaves `fields` out where there are none:
 *
 *     declare module "client/Scripts/Service/RouteTable" {
 *       interface RouteTable {
 *         "/mail/read": { fields: { mail_id: number }; answer: { unread: number } };
 *       }
 *     }
 */
export interface RouteTable {}

export type Path = keyof RouteTable;

/** Any request may name the player and the client. */
type CommonFields = { uid?: number; platform?: string; app_version?: string; device_id?: string };

export type OwnFields<P extends Path> = RouteTable[P] extends { fields: infer Own } ? Own : object;

export type FieldsOf<P extends string> = P extends Path
  ? OwnFields<P> & Omit<CommonFields, keyof OwnFields<P>>
  : Fields;

/** Nothing can be read from the answer of a route that is not in the table. */
export type AnswerOf<P extends string> = P extends Path ? RouteTable[P]["answer"] : unknown;

/** Several numbers in one field: a list, or already joined by commas. */
export type Numbers = readonly number[] | string;
