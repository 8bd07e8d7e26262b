import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  interface PartyStore {
    /** Of the party room that the player is in; 0 outside. */
    readonly rid: number;
    /** The player sits, but was told to be silent. */
    readonly isForbidSpeak: boolean;
  }

  /** What pushes need of features, as far as these are there. */
  interface Services {
    partyStore: PartyStore;
  }
}
