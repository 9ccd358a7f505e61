/** Functions that have an introduction, as its table numbers them. */
export enum FunIntroductionType {
  VILLAGE = 1,
  FAMOUS_BOSS = 2,
}
