/** What the head cell of a player shows. */
export class HeadGridVo {
  headId = 0;
  level = 0;
  vipLevel = 0;
  headFrame = 1;
}
