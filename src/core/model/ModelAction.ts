/** What a unit model does. */
export enum ModelAction {
  IDLE = 1,
  MOVE,
  ATTACK,
  SKILL,
  HIT,
  BEAT_FLY,
  DEAD,
}
