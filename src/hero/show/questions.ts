export const showQuestions = {
  /** False while a random event presents the hero that it gives in its own way. @awaits campaign */
  showGetHero: (): boolean => true,
  /** What is said and shown when this hero is shared. @awaits sharing */
  getHeroShareData: (_heroId: number): { desc: string; imgNum: number; imgAddr: string } | null => null,
};
