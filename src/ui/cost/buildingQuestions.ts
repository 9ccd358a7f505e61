/** What rows ask of whoever knows the player's buildings. Before he answers, there are none. */
export const buildingQuestions = {
  nameOf: (_buildId: number): string => '',
  /** The level that counts where one is required: of resource buildings, which there are several of, the highest. */
  levelOf: (_buildId: number): number => 0,
  /** What has to be open for the building to be upgraded, one of `SystemIconID`. */
  functionOf: (_buildId: number): number => 0,
  /** Leads back there when the next upgrade has begun; 0 leads nowhere. With true the military rank comes after. */
  comeBackTo: (_buildId: number, _toMilitaryRank: boolean): void => {},
  /** How many buildings are being upgraded, and how many may be at once. */
  queues: (): { readonly busy: number; readonly owned: number } => ({ busy: 0, owned: 1 }),
};
