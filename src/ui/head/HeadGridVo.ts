/** The data that `HeadGrid` shows. */
export class HeadGridVo {
  headId = 0;
  level = 0;
  vipLevel = 0;
  headFrame = 1;
}
