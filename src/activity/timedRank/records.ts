import { fillFrom } from '#core/wire/values';
import type { PropLike } from '#ui/item/PropRow';
import type { PlaceAwards } from '../shared/race/RaceManager';
import type { M_CAMPAIGN_TIME_RANK_LIST, RankAwardConfigMsgVo, RankMsgVo } from './messages';

/** The states of a contest's prize. `UNKNOWN` means that the server hasn't listed the contest. */
export const PrizeState = { UNKNOWN: -1, NONE: 0, READY: 1, TAKEN: 2 } as const;

export class TimeRankListItemVo {
  readonly playerId: string = '';
  readonly playerRank: number = 0;
  readonly playerValue: number = 0;
  readonly playerName: string = '';
  readonly playerHeard: number = 0;
  readonly vipLvl: number = 0;
  readonly camp: number = 0;
  readonly headFrame: number = 0;

  constructor(record: RankMsgVo) {
    fillFrom(this, record);
  }
}

/** A contest's ranking, sorted by place. */
export class TimeRankListVo {
  readonly id: number;
  /** 0 if the player isn't ranked. */
  readonly selfRanking: number;
  readonly selfValue: number;
  readonly list: readonly TimeRankListItemVo[];

  constructor({ rankId, selfRanking, selfValue, rankMsg }: M_CAMPAIGN_TIME_RANK_LIST) {
    this.id = rankId.value;
    this.selfRanking = selfRanking.value;
    this.selfValue = selfValue;
    this.list = rankMsg.map((record) => new TimeRankListItemVo(record)).sort((a, b) => a.playerRank - b.playerRank);
  }
}

/** The prize for a range of places. It applies to all contests of this type and sub-type. */
export class RankAwardConfigVo implements PlaceAwards {
  readonly type: number;
  readonly subType: number;
  readonly min: number;
  readonly max: number;
  readonly prize: readonly PropLike[];

  constructor({ type, subType, min, max, prize }: RankAwardConfigMsgVo) {
    this.type = type.value;
    this.subType = subType.value;
    this.min = min.value;
    this.max = max.value;
    this.prize = prize;
  }

  get awards(): readonly PropLike[] {
    return this.prize;
  }
}
