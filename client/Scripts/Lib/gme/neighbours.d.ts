import "client/FirstScene/scripts/services";

declare module "client/FirstScene/scripts/services" {
  interface Services {
    /** Requests of party rooms, as far as these are there. */
    socketParty: {
      uploadSpeakerChange(speaker: { speakerUid: number; volume: number }): Promise<unknown>;
    };
  }
}
