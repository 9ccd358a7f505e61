import type { PropRewardMsgVo } from '#items/prop/messages';
import { ClaimState, claimOrder } from '../shared/ClaimState';
import type { CardGameLvlAwardCfg, CardGameLvlNameCfg, CardGameStageCfg, CardGameTaskCfg } from './messages';

export interface Comkv8_8Vo {
  readonly type: number;
  readonly value: number;
}

/** The picture of a card's face. */
export const cardFaceOf = ({ type, value }: Comkv8_8Vo): string => `cardGame_json.${type}_${value}_png`;

/** The picture with the name of a hand's level. */
export const levelPicture = (level: number): string => `cardGame_json.level_${level}_png`;

export class CardGameTaskCfgVo {
  readonly taskId: number;
  readonly needCount: number;
  readonly desc: string;
  readonly jumpId: number;
  readonly subPage: number;
  readonly awardList: readonly PropRewardMsgVo[];
  num = 0;
  status: ClaimState = ClaimState.LOCKED;

  constructor({ taskId, needCount, desc, jump, subPage, awardList }: CardGameTaskCfg) {
    this.taskId = taskId.value;
    this.needCount = needCount;
    this.desc = desc;
    this.jumpId = jump.value;
    this.subPage = subPage.value;
    this.awardList = awardList;
  }

  /** The number by which tasks are sorted. Tasks that can be claimed have the lowest. */
  makeState(): number {
    return claimOrder(this.status);
  }
}

export class CardGameStageCfgVo {
  readonly id: number;
  /** How many hands have to be dealt. */
  readonly needNum: number;
  readonly awardList: readonly PropRewardMsgVo[];
  status: ClaimState = ClaimState.LOCKED;

  constructor({ id, needNum, awardList }: CardGameStageCfg) {
    this.id = id.value;
    this.needNum = needNum;
    this.awardList = awardList;
  }
}

/** One of the awards for a hand's level. */
export type CardGameLvlAwardCfgVo = Readonly<CardGameLvlAwardCfg>;

export class CardGameLvlNameCfgVo {
  readonly lvl: number;
  readonly desc: string;
  /** Five example cards of this level. */
  readonly example: readonly Comkv8_8Vo[];

  constructor({ lvl, desc, desc1, desc2 }: CardGameLvlNameCfg) {
    const types = numbersOf(desc2);
    this.lvl = lvl.value;
    this.desc = desc;
    this.example = numbersOf(desc1).map((value, at) => ({ type: types[at] ?? 0, value }));
  }
}

/** The list may end with a comma. */
const numbersOf = (text: string): number[] => (text ? text.replace(/,$/, '').split(',').map(Number) : []);
