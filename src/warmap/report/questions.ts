export const reportQuestions = {
  /** Whether no more awards of field bosses can be kept for the player. @awaits bosses */
  isBossAwardFull: (): boolean => false,
  /** The item whose picture stands for a god weapon. @awaits god weapons */
  godWeaponItem: (_id: number): number | null => null,
  /** @awaits pets */
  petLooks: (_tid: number): { readonly quality: number; readonly headpic: number } | null => null,
};
