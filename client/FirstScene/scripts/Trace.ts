/** Named trace points. They write nothing; put a console call here while hunting a fault. */
export class Trace {
  static bctrace(..._args: unknown[]): void {}
  static lietrace(..._args: unknown[]): void {}
  static partyMusictrace(..._args: unknown[]): void {}
  static recordtrace(..._args: unknown[]): void {}
  static cardSkintrace(..._args: unknown[]): void {}
  static releasetrace(..._args: unknown[]): void {}
  static uiDependtrace(..._args: unknown[]): void {}
}
