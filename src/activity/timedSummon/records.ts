import { type OddsRow, OddsVo } from '#hero/party/odds';
import type { SoulFromHeroVo } from '#hero/party/records';
import type { PropBaseMsgVo } from '#items/prop/messages';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { ClaimState, claimStateOf } from '../shared/ClaimState';
import {
  LIMITED_TIME_SUMMON_TYPE,
  type LimitedTimeSummonStageRewardSocketVo,
  type LimitedTimeSummonWisdomHeroSocketVo,
  type LimitedTimeSummonWisdomItemSocketVo,
} from './messages';

const { NOT_GET, CAN_GET, GOT } = LIMITED_TIME_SUMMON_TYPE;

/** A row holds either a hero or an item. */
export interface SummonRateRow extends OddsRow {
  readonly pool: number;
  readonly hero: number;
}

export class LimitedTimeSummonRateVo extends OddsVo {
  readonly poolId: number;
  /** 0 if the row holds an item. */
  readonly heroId: number;

  constructor(id: number, row: SummonRateRow) {
    super(id, row);
    this.poolId = row.pool;
    this.heroId = row.hero;
  }
}

export const stageStateOf = (code: number): ClaimState => claimStateOf(code, [NOT_GET, CAN_GET, GOT]);

export class LimitedTimeSummonStageRewardVo {
  id = 0;
  /** How many summons the stage takes. */
  condition = 0;
  status: ClaimState = ClaimState.LOCKED;
  rewardList: readonly PropBaseMsgVo[] = [];

  parseData({ id, condition, status, rewardList }: LimitedTimeSummonStageRewardSocketVo): this {
    this.id = id.value;
    this.condition = condition.value;
    this.status = stageStateOf(status.value);
    this.rewardList = rewardList;
    return this;
  }
}

export class LimitedTimeSummonWisdomHeroVo {
  readonly heroid: number;

  constructor({ heroid }: LimitedTimeSummonWisdomHeroSocketVo) {
    this.heroid = heroid.value;
  }
}

/** A hero whom the player already had, and the items that he gets instead. */
export class LimitedTimeSummonWisdomItemVo implements SoulFromHeroVo {
  readonly virtaulHeroID: number;
  readonly rewardPropVoArr: readonly PropVo[];

  constructor({ heroid, rewardList }: LimitedTimeSummonWisdomItemSocketVo) {
    this.virtaulHeroID = heroid.value;
    this.rewardPropVoArr = rewardList.map(awardOf);
  }
}

/** The data for the window with a summon's result. */
export interface TimedSummonResult {
  readonly heroArr: readonly number[];
  readonly propVoArr: readonly PropVo[];
  readonly soulVoArr: readonly SoulFromHeroVo[];
  readonly times: number;
}
