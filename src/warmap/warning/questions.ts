export const warningQuestions = {
  /** The wave that is to come for the player in the invasion's second stage. @awaits invasion */
  nextWave: (): { readonly waveIndex: number; readonly nextAttackTime: number } | null => null,
};
