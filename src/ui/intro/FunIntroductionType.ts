/** The functions that have an introduction, by their numbers in its table. */
export enum FunIntroductionType {
  VILLAGE = 1,
  FAMOUS_BOSS = 2,
}
