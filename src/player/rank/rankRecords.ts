import { AttVo } from '#hero/att/AttVo';
import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';
import { type MilitaryRankCfgVo, MilitaryTaskType, type SalaryVo } from './messages';

/** The type of tasks without a count: they are either done or not. */
export const ONE_STEP_TASK = 4;

export interface RankTaskRow {
  readonly des: string;
  readonly type: number;
  readonly value: number;
  readonly award_id: number;
  readonly award_num: number;
  readonly fun_id: number;
  readonly client_str?: string;
}

export interface MilitaryRankRow {
  readonly icon?: string;
  readonly title?: string;
  readonly award_desc?: string;
  readonly name: string;
  readonly military_task: Readonly<Record<number, RankTaskRow>>;
}

/** A task of a rank, with the player's progress. */
export class MilitaryPerTaskCfgVo {
  readonly taskDes: string;
  readonly type: number;
  readonly total: number;
  readonly awardTid: number;
  readonly awardCount: number;
  /** The place where the task is done: a `HandlerType` and its parameter. */
  readonly funcId: number;
  readonly param: string;
  readonly complete: number = 0;
  readonly taskStatus: number = MilitaryTaskType.INCOMPLETE;

  constructor(row: RankTaskRow) {
    this.taskDes = row.des;
    this.type = row.type;
    this.total = row.value;
    this.awardTid = row.award_id;
    this.awardCount = row.award_num;
    this.funcId = row.fun_id;
    this.param = row.client_str ?? '';
  }
}

/** A rank's row in the client's table. */
export class MilitaryRankPicCfgVo {
  readonly iconPic: string;
  readonly titlePic: string;
  readonly awardDesc: string;
  readonly militaryName: string;
  readonly task: readonly MilitaryPerTaskCfgVo[];

  constructor({ icon = '', title = '', award_desc = '', name, military_task }: MilitaryRankRow) {
    this.iconPic = icon;
    this.titlePic = title;
    this.awardDesc = award_desc;
    this.militaryName = name;
    this.task = Object.values(military_task).map((row) => new MilitaryPerTaskCfgVo(row));
  }
}

const toProp = ({ propTid, propCount, isBind, overTime }: SalaryVo): PropVo =>
  sampleOf(propTid, { count: propCount, isBind: isBind.value === 1, overTime });

/** A rank as the server describes it. */
export class MilitaryRankCfgMsgVo {
  readonly lvl: number;
  readonly needList: readonly PropVo[];
  /** The daily salary. */
  readonly props: readonly PropVo[];
  readonly propertys: readonly AttVo[];

  constructor({ militaryRankLvl, needList, salaryArr, attributeAdditionArr }: MilitaryRankCfgVo) {
    this.lvl = militaryRankLvl.value;
    this.needList = needList.map(toProp);
    this.props = salaryArr.map(toProp);
    this.propertys = attributeAdditionArr.map(({ key, attribute }) => new AttVo(key.value, attribute));
  }
}
