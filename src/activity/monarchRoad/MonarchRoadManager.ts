import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { ClaimState } from '../shared/ClaimState';
import {
  type DaliyActInfoMsgVo,
  type M_ACTIVITY_KING_ROAD_CFG,
  type M_ACTIVITY_KING_ROAD_GET,
  type M_ACTIVITY_KING_ROAD_GET_BOX,
  type M_ACTIVITY_KING_ROAD_INFO,
  type M_ACTIVITY_KING_ROAD_UPDATE,
  MonarchRoadTaskState,
} from './messages';

type ActAwardVo = PropBaseMsgVo;

/** A task of one of the days. */
export interface DailyAwardListVo {
  readonly actId: number;
  /** The day from 1, which is the same as `actPage`. */
  readonly startDate: number;
  readonly actPage: number;
  readonly avtType: number;
  readonly actTitle: string;
  readonly actDescription: string;
  readonly award: readonly ActAwardVo[];
  readonly actCondition: number;
  /** One of `HandlerType`, or 0. */
  readonly link: number;
  reachNum: number;
  /** One of `MonarchRoadTaskState`. */
  state: number;
}

interface KingBoxListVo {
  readonly index: number;
  readonly boxAward: readonly ActAwardVo[];
  /** How many tasks have to be finished to open the box. */
  readonly num: number;
  readonly state: ClaimState;
}

/** An event with tasks for several days, and boxes for the number of finished tasks. */
export class MonarchRoadManager extends Manager {
  /** The number of finished tasks, and of all tasks. */
  fshTask = 0;
  sumTask = 0;
  /** The finished tasks that haven't been claimed, also those of days to come. */
  redPointArr: readonly DailyAwardListVo[] = [];
  private tasks: readonly DailyAwardListVo[] = [];
  private boxes: readonly Omit<KingBoxListVo, 'state'>[] = [];
  private openedBoxes: readonly number[] = [];

  /** The days that have tasks, in their order. */
  get sumDays(): readonly number[] {
    return [...new Set(this.tasks.map(({ startDate }) => startDate))];
  }

  /** The current day of the event; 0 while it isn't running. */
  get today(): number {
    return CampaignHallManager.getInstance().getCampaignHallVo(CampaignType.MONARCH)?.getDay ?? 0;
  }

  /** The titles of the tabs on a day's page. */
  dataByTypename(day: number): readonly string[] {
    const ofDay = this.tasks.filter(({ startDate }) => startDate === day);
    return [...new Set(ofDay.map(({ actTitle }) => actTitle))];
  }

  getVoByDayAndPage(day: number, page: number): readonly DailyAwardListVo[] {
    return this.tasks.filter(({ startDate, actPage }) => startDate === day && actPage === page);
  }

  get kingBoxList(): readonly KingBoxListVo[] {
    return this.boxes.map((box) => ({ ...box, state: this.stateOfBox(box.index, box.num) }));
  }

  getBoxFromId(index: number): KingBoxListVo | undefined {
    return this.kingBoxList.find((box) => box.index === index);
  }

  parseMonarCfgMsg({ taskAwardList, kingBoxCfgList }: M_ACTIVITY_KING_ROAD_CFG): void {
    this.openedBoxes = [];
    this.tasks = taskAwardList.map((row) => ({
      actId: row.actId.value,
      startDate: row.actStartDate.value,
      actPage: row.actPage.value,
      avtType: row.actType.value,
      actTitle: row.actTitle,
      actDescription: row.actDescription,
      award: row.actDailyAward,
      actCondition: row.actCondition,
      link: row.jumpLink,
      reachNum: 0,
      state: MonarchRoadTaskState.UNABLE,
    }));
    this.boxes = kingBoxCfgList.map(({ index, boxAward, num }) => ({ index: index.value, boxAward, num: num.value }));
  }

  parseMonarInfoMsg({ getTaskNum, maxTaskNum, dailyActState, stageList }: M_ACTIVITY_KING_ROAD_INFO): void {
    this.openedBoxes = stageList.map(({ value }) => value);
    this.follow(getTaskNum.value, maxTaskNum.value, dailyActState);
  }

  paresUpDailyActInfo({ taskNum, maxTaskNum, dailActState }: M_ACTIVITY_KING_ROAD_UPDATE): void {
    this.follow(taskNum.value, maxTaskNum.value, dailActState);
  }

  parseMonarDailyState({ id, state }: M_ACTIVITY_KING_ROAD_GET): void {
    Object.assign(this.taskOf(id.value) ?? {}, { state: state.value });
    this.changed();
  }

  /** `succ` is 0 if the box has been opened. */
  parseMonarBoxState({ succ, id }: M_ACTIVITY_KING_ROAD_GET_BOX): void {
    if (!succ) this.openedBoxes = [...this.openedBoxes, id.value];
    this.changed();
  }

  /** `redPointArr` also holds tasks of days to come, which don't count for the dot. */
  upDateRedPoint(): void {
    const { today } = this;
    this.redPointArr = today ? this.tasks.filter(({ state }) => state === MonarchRoadTaskState.REACH) : [];
    const boxes = this.kingBoxList.filter(({ state }) => state === ClaimState.READY);
    const count = this.redPointArr.filter(({ startDate }) => startDate <= today).length + boxes.length;
    const hall = CampaignHallManager.getInstance();
    hall.setHallIconRedVisible(CampaignType.MONARCH, count);
    hall.dots.set(SystemIconID.MONARCH, count > 0);
    GameDispatcher.send(EventName.KING_ROAD_RED_POINT);
  }

  private follow(done: number, all: number, states: readonly DaliyActInfoMsgVo[]): void {
    this.fshTask = done;
    this.sumTask = all;
    for (const { actId, reachNumber, AwarState } of states)
      Object.assign(this.taskOf(actId.value) ?? {}, { reachNum: reachNumber, state: AwarState.value });
    this.changed();
  }

  private changed(): void {
    this.upDateRedPoint();
    GameDispatcher.send(EventName.KING_ROAD_UPDATE_VIEW);
  }

  private taskOf(id: number): DailyAwardListVo | undefined {
    return this.tasks.find(({ actId }) => actId === id);
  }

  private stateOfBox(index: number, num: number): ClaimState {
    if (this.openedBoxes.includes(index)) return ClaimState.TAKEN;
    return this.fshTask >= num ? ClaimState.READY : ClaimState.LOCKED;
  }
}
