import { AttType } from '#core/const/AttType';
import type { Attribute } from './AttVo';

/** What a point of an attribute adds to the fighting power; the others add nothing. */
const FIGHT: Readonly<Record<number, number>> = {
  [AttType.GONG_JI]: 3,
  [AttType.FANG_YU]: 3,
  [AttType.DAI_BING_SHU]: 1,
  [AttType.MING_ZHONG]: 1,
  [AttType.SHAN_BI]: 1,
  [AttType.BAO_JI]: 1,
  [AttType.KANG_BAO]: 1,
  [AttType.SOLDIER_STRONG]: 1,
};

export class AttConst {
  static getFightByAttVoList(list: readonly Attribute[]): number {
    return list.reduce((fight, { type, value }) => fight + value * (FIGHT[type] ?? 0), 0);
  }

  /** The order in which attributes are listed. */
  static sortAtt(first: Attribute, second: Attribute): number {
    return first.type - second.type;
  }
}
