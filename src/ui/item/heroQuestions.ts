/** What cells show of a hero, whoever owns him. */
export interface HeroLooks {
  /** The number of his picture. */
  readonly headpic: number | string;
  readonly belongCamp: number;
  readonly armType: number;
  readonly name: string;
  readonly quality: number;
}

/** What hero cells ask of whoever knows the heroes. */
export const heroQuestions = {
  looksOf: (_heroId: number): HeroLooks | null => null,
  /** How many stars are lit, and of which kind. */
  starsOf: (_quality: number, _star: number): { readonly starNum: number; readonly stage: number } | null => null,
};
