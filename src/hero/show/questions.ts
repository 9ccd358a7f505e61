export const showQuestions = {
  /** What is said and shown when this hero is shared. @awaits sharing */
  getHeroShareData: (_heroId: number): { desc: string; imgNum: number; imgAddr: string } | null => null,
};
