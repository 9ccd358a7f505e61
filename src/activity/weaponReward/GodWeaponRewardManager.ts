/*
 * Holds the state of the task board as the server's messages describe it, and answers the
 * questions of the page, the boxes and the red dot. The config message brings tasks, lines and
 * stages; the other messages bring progress, finished lines and claims. Claim states aren't
 * stored: lineList and stageList work them out from these parts at each read. Each message handler
 * ends in changed(), which tells the listeners to read again, so a handler has to finish its
 * writes before that call.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { fillFrom } from '#core/wire/values';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { claimStateFor } from '../drawShared/nextStage';
import { ClaimState } from '../shared/ClaimState';
import type { RaceStage } from '../shared/race/StageBar';
import {
  type GodWeaponRewardLineCfgMsgVo,
  type GodWeaponRewardStageCfgMsgVo,
  type GodWeaponRewardTaskCfgMsgVo,
  type GodWeaponRewardTaskMsgVo,
  type M_GODWEAPON_REWARD_CFG,
  type M_GODWEAPON_REWARD_GET_LINE_AWARD,
  type M_GODWEAPON_REWARD_GET_STAGE_AWARD,
  type M_GODWEAPON_REWARD_INFO,
  type M_GODWEAPON_REWARD_LINE_UPDATE,
  type M_GODWEAPON_REWARD_TASK_UPDATE,
  TaskState,
} from './messages';

export class GodWeaponRewardTaskCfgVo {
  readonly taskId: number = 0;
  readonly day: number = 0;
  readonly gridId: number = 0;
  readonly needCount: number = 0;
  readonly desc: string = '';
  readonly jump: number = 0;
  readonly subPage: number = 0;
  /** A `WeakGuideId`, or 0 for none. */
  readonly guide: number = 0;
  readonly awards: readonly PropBaseMsgVo[];

  /**
   * The defaults of the fields are set before this body runs, so fillFrom writes over them and not
   * the other way round. `awards` has no default and takes the record's own array.
   */
  constructor(record: GodWeaponRewardTaskCfgMsgVo) {
    fillFrom(this, record);
    this.awards = record.awards;
  }
}

/** The player's progress with a task. */
export interface GodWeaponRewardTaskVo {
  readonly taskId: number;
  readonly num: number;
  /** A `TaskState`. Any other number means that the task hasn't opened yet. */
  readonly state: number;
}

/** The awards for a finished line of the board. */
export interface GodWeaponRewardLineVo {
  readonly id: number;
  readonly awards: readonly PropBaseMsgVo[];
  readonly state: ClaimState;
}

/**
 * Lies outside the values of TaskState, which run from 1 to 3, so a task without a record counts
 * as not opened.
 */
const NOT_OPEN = 0;

/** A board of tasks. Finished rows and columns give more awards. */
export class GodWeaponRewardManager extends Manager {
  /** How many lines are finished. */
  totalLineNum = 0;
  taskCfgList: readonly GodWeaponRewardTaskCfgVo[] = [];
  private tasks = new Map<number, GodWeaponRewardTaskVo>();
  private lines: readonly GodWeaponRewardLineCfgMsgVo[] = [];
  private stages: readonly GodWeaponRewardStageCfgMsgVo[] = [];
  /**
   * Replaced as a whole by each line update, while the two lists of claims below also grow by one
   * id with each claim.
   */
  private finishedLines: readonly number[] = [];
  private claimedLines: readonly number[] = [];
  private claimedStages: readonly number[] = [];

  /**
   * Builds new objects at each read, so a line that was read earlier keeps its old state. Read the
   * list again after a change instead of keeping an entry.
   */
  get lineList(): readonly GodWeaponRewardLineVo[] {
    return this.lines.map(({ id: { value: id }, awards }) => {
      return { id, awards, state: claimStateFor(this.claimedLines.includes(id), this.finishedLines.includes(id)) };
    });
  }

  get stageList(): readonly RaceStage[] {
    return this.stages.map(({ id, lineNum, awards }) => {
      // A stage is reached by count, whichever lines were finished: with lineNum 3, a total of 2
      // isn't enough, while 3 or more is.
      const state = claimStateFor(this.claimedStages.includes(id), this.totalLineNum >= lineNum);
      return { id, need: lineNum, awards, state };
    });
  }

  getTaskCfgVo(taskId: number): GodWeaponRewardTaskCfgVo | undefined {
    return this.taskCfgList.find((task) => task.taskId === taskId);
  }

  /**
   * Gives a usable value for unknown ids too: no progress and a state that isn't open. Callers
   * needn't check for undefined, as they must with getTaskCfgVo.
   */
  getTaskVo(taskId: number): GodWeaponRewardTaskVo {
    return this.tasks.get(taskId) ?? { taskId, num: 0, state: NOT_OPEN };
  }

  getLineCfgVo(id: number): GodWeaponRewardLineVo | undefined {
    return this.lineList.find((line) => line.id === id);
  }

  getStageCfgVo(id: number): RaceStage | undefined {
    return this.stageList.find((stage) => stage.id === id);
  }

  /** Whether the page needs a red dot: a task, a line or a box has awards to claim. */
  isCanGet(): boolean {
    // Tasks are checked by their own TaskState, while lines and stages share ClaimState, so the
    // two groups need separate tests.
    return (
      [...this.tasks.values()].some(({ state }) => state === TaskState.DONE) ||
      [...this.lineList, ...this.stageList].some(({ state }) => state === ClaimState.READY)
    );
  }

  onCfgMsgHandler({ taskCfgList, lineCfgList, stageCfgList }: M_GODWEAPON_REWARD_CFG): void {
    this.taskCfgList = taskCfgList.map((record) => new GodWeaponRewardTaskCfgVo(record));
    this.lines = lineCfgList;
    this.stages = stageCfgList;
    this.changed();
  }

  /**
   * Starts from an empty map, so tasks that the message doesn't name fall back to the state that
   * isn't open. The claims are stored before the line update is handled, because that call
   * announces the change, and listeners would otherwise combine new lines with old claims.
   */
  onInfoMsgHandler(message: M_GODWEAPON_REWARD_INFO): void {
    this.tasks = new Map();
    this.followTasks(message.taskList);
    this.claimedLines = message.gotLineList.map(({ value }) => value);
    this.claimedStages = message.gotStageList;
    this.onLineUpdateMsgHandler(message);
  }

  /**
   * Merges into the existing map: tasks that aren't in the list keep their progress.
   */
  onTaskUpdateMsgHandler({ taskList }: M_GODWEAPON_REWARD_TASK_UPDATE): void {
    this.followTasks(taskList);
    this.changed();
  }

  /**
   * Takes just the two fields that the info message and the line update have in common, so both
   * can come through here.
   */
  onLineUpdateMsgHandler({
    finishLineList,
    totalLineNum,
  }: Pick<M_GODWEAPON_REWARD_LINE_UPDATE, 'finishLineList' | 'totalLineNum'>): void {
    this.finishedLines = finishLineList.map(({ value }) => value);
    this.totalLineNum = totalLineNum;
    this.changed();
  }

  onGetLineAwardHandler({ id }: M_GODWEAPON_REWARD_GET_LINE_AWARD): void {
    // A new array takes the place of the old one. It is only searched with includes, so an id that
    // comes twice changes nothing.
    this.claimedLines = [...this.claimedLines, id.value];
    this.changed();
  }

  onGetStageAwardHandler({ id }: M_GODWEAPON_REWARD_GET_STAGE_AWARD): void {
    this.claimedStages = [...this.claimedStages, id.value];
    this.changed();
  }

  /**
   * Unwraps the ids and states and stores a new object for each record. A cell that holds an
   * earlier object keeps showing it until its next setData.
   */
  private followTasks(records: readonly GodWeaponRewardTaskMsgVo[]): void {
    for (const { taskId, num, state } of records)
      this.tasks.set(taskId.value, { taskId: taskId.value, num, state: state.value });
  }

  /**
   * The first event makes the page redraw. The second is the one that register.ts names for the
   * page's red dot.
   */
  private changed(): void {
    GameDispatcher.send(EventName.UPDATE_GOD_WEAPON_REWARD_VIEW);
    GameDispatcher.send(EventName.UPDATE_GOD_WEAPON_REWARD_BUBBLE);
  }
}
