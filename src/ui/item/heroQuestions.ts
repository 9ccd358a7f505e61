/** What a cell shows of any hero, also of another player's. */
export interface HeroLooks {
  /** The number of the hero's picture. */
  readonly headpic: number | string;
  readonly belongCamp: number;
  readonly armType: number;
  readonly name: string;
  readonly quality: number;
}

/** What the cells of heroes need to know. The hero feature sets these functions. */
export const heroQuestions = {
  looksOf: (_heroId: number): HeroLooks | null => null,
  /** How many stars are shown, and of which kind. */
  starsOf: (_quality: number, _star: number): { readonly starNum: number; readonly stage: number } | null => null,
};
