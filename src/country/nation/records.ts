import { fillFrom } from '#core/wire/values';
import { CountryAwardState, HelpType } from './constants';
import type {
  CountryHelpMsgVo,
  CountryTaskMsgVo,
  HonourStepsMsgVo,
  M_COUNTRY_BUILD_INFO,
  M_COUNTRY_LEVEL_UPDATE,
} from './messages';

/** A request for help with an upgrade or a research. */
export class CountryHelpVo {
  userId = '';
  userName = '';
  headId = 0;
  helpType: number = HelpType.RESEARCH;
  helpId = 0;
  helpLv = 0;
  helpTimes = 0;
  maxHelpTimes = 0;
  /** How many seconds the help has saved. */
  reduceTime = 0;

  get isComplete(): boolean {
    return this.helpTimes >= this.maxHelpTimes;
  }

  paraseData(request: CountryHelpMsgVo): this {
    this.userId = request.userId.toString();
    this.userName = request.userName;
    this.headId = request.headId;
    this.updateDataByMsgVo(request);
    return this;
  }

  updateDataByMsgVo(request: CountryHelpMsgVo): void {
    this.helpType = request.helpType.value;
    this.helpId = request.helpId.value;
    this.helpLv = request.helpLv.value;
    this.helpTimes = request.helpTimes.value;
    this.maxHelpTimes = request.maxHelpTimes.value;
    this.reduceTime = request.helpReduceTime;
  }
}

export class CountryBuildInfoVo {
  level = 0;
  exp = 0;
  buildLeftFreeCount = 0;
  buildTodayCount = 0;
  /** The player's rank among those who build up the nation; 0 if he isn't ranked. */
  myRank = 0;
  protectLvl = 0;

  updateMsg22070(info: M_COUNTRY_BUILD_INFO): void {
    this.updateMsg22080(info);
    this.buildLeftFreeCount = info.buildLeftFreeCount.value;
    this.buildTodayCount = info.buildTodayCount.value;
    this.myRank = info.myRank.value;
    this.protectLvl = info.protectLvl;
  }

  updateMsg22080({ level, exp }: M_COUNTRY_LEVEL_UPDATE): void {
    this.level = level.value;
    this.exp = exp.value;
  }
}

/** The player's services to his nation, and the states of the awards for them. */
export class HonourReachGloryInfoVo {
  buildTimes = 0;
  cityWarTimes = 0;
  countryWarTimes = 0;
  prestige = 0;
  readonly statesDic = new Map<number, number>();

  get hasRedTips(): boolean {
    return [...this.statesDic.values()].includes(CountryAwardState.CLAIMABLE);
  }

  /** Replaces all steps. */
  parseDataBy27077(steps: HonourStepsMsgVo): void {
    this.statesDic.clear();
    this.parseDataBy27078(steps);
  }

  /** Updates only the steps that have changed. */
  parseDataBy27078({ buildTimes, cityWarTimes, countryWarTimes, prestige, statesList }: HonourStepsMsgVo): void {
    Object.assign(this, { buildTimes, cityWarTimes, countryWarTimes, prestige });
    for (const { id, states } of statesList) this.statesDic.set(id, states);
  }
}

export interface HonourRankVo {
  readonly playerId: string;
  readonly playerName: string;
  readonly rank: number;
  /** The number by which this ranking sorts. */
  readonly killNum: number;
  readonly boxNum: number;
}

export interface VotePlayerListVo {
  readonly rankId: number;
  readonly playerId: string;
  readonly name: string;
  readonly fight: number;
  readonly voteCount: number;
}

export class CountryTaskVo {
  readonly taskId: number = 0;
  state = 0;
  readonly curCount: number = 0;
  readonly maxCount: number = 0;
  /** The level that the main city had when the task was given. It decides the awards. */
  readonly mainCityLv: number = 0;

  constructor(task: CountryTaskMsgVo) {
    fillFrom(this, task);
  }
}
