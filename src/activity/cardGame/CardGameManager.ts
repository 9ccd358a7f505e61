/*
 * Holds the card game's state, into which the controller feeds the server's messages. The
 * configuration becomes records, and the info and update messages then write progress into those
 * same records, matched by id. So the configuration has to come first: progress for an id without
 * a record is dropped. Views read the fields directly and learn of new progress or cards through
 * the events that `changed` sends; the configuration handler sends none.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { fillFrom } from '#core/wire/values';
import { ClaimState } from '../shared/ClaimState';
import type {
  CardGameStageMsgVo,
  CardGameTaskMsgVo,
  ComAttr8MsgVo,
  M_AA_CARDGAME_CARD_UPDATE,
  M_AA_CARDGAME_CFG,
  M_AA_CARDGAME_INFO,
  M_AA_CARDGAME_STAGE_UPDATE,
  M_AA_CARDGAME_TASK_UPDATE,
} from './messages';
import {
  type CardGameLvlAwardCfgVo,
  CardGameLvlNameCfgVo,
  CardGameStageCfgVo,
  CardGameTaskCfgVo,
  type Comkv8_8Vo,
} from './records';

/** A hand of cards that the server deals, and rates by its best five. */
export class CardGameManager extends Manager {
  /**
   * This and the next three stay 0 until `fillFrom` takes them from the configuration message.
   */
  startCostTid = 0;
  startCostNum = 0;
  addCostTid = 0;
  addCostNum = 0;
  /** How many free hands are left. */
  freeNum = 0;
  /** Hands that have been dealt since the event began. */
  accStartNum = 0;
  cardLevel = 0;
  /** The cards on the table; none between two hands. */
  cardList: readonly Comkv8_8Vo[] = [];
  cardGameTaskCfgVoList: readonly CardGameTaskCfgVo[] = [];
  cardGameStageCfgVoList: readonly CardGameStageCfgVo[] = [];
  cardGameLvlNameCfgVoList: readonly CardGameLvlNameCfgVo[] = [];
  /** True while the server is asked for a new hand. */
  isRunning = false;
  private awards: readonly CardGameLvlAwardCfgVo[] = [];

  getCardGameStageCfgVoDicFromId(id: number): CardGameStageCfgVo | undefined {
    return this.cardGameStageCfgVoList.find((stage) => stage.id === id);
  }

  getTask(taskId: number): CardGameTaskCfgVo | undefined {
    return this.cardGameTaskCfgVoList.find((task) => task.taskId === taskId);
  }

  getLvlAwardListFromLvl(level: number): readonly CardGameLvlAwardCfgVo[] {
    // The awards are kept as wire rows, so the number has to be taken out of `lvl` first.
    return this.awards.filter(({ lvl }) => lvl.value === level);
  }

  /** Whether the table page needs a red dot: for a free hand, or a box that can be opened. */
  get isTableReady(): boolean {
    // A free hand counts only while the table is empty. With one free hand left and five cards
    // out, it gives no dot until the hand is finished.
    const hasFreeHand = this.freeNum > 0 && !this.cardList.length;
    return hasFreeHand || this.cardGameStageCfgVoList.some(({ status }) => status === ClaimState.READY);
  }

  get isTaskReady(): boolean {
    return this.cardGameTaskCfgVoList.some(({ status }) => status === ClaimState.READY);
  }

  isShowBubble(): boolean {
    return this.isTableReady || this.isTaskReady;
  }

  /** The tasks' progress and the boxes' states come in a message of their own. */
  onCardGameCfgHandler(message: M_AA_CARDGAME_CFG): void {
    fillFrom(this, message);
    // New records take the place of the old ones, so a record that someone still holds from an
    // earlier configuration gets no more progress.
    this.cardGameTaskCfgVoList = message.taskList.map((row) => new CardGameTaskCfgVo(row));
    this.cardGameStageCfgVoList = message.stageList.map((row) => new CardGameStageCfgVo(row));
    this.cardGameLvlNameCfgVoList = message.lvlNameList.map((row) => new CardGameLvlNameCfgVo(row));
    this.awards = message.awardCfgList;
  }

  onCardGameInfoHandler(message: M_AA_CARDGAME_INFO): void {
    this.freeNum = message.freeNum.value;
    this.accStartNum = message.accStartNum;
    // The lists need not name every record. Without this reset, one that is missing from them
    // would keep the state it had before.
    for (const record of [...this.cardGameTaskCfgVoList, ...this.cardGameStageCfgVoList])
      record.status = ClaimState.LOCKED;
    this.setTasks(message.taskList);
    this.setStages(message.stageList);
    this.setHand(message.cardList, message.cardLevel.value);
    this.changed('UPDATE_CARD_GAME_TASK_LIST', 'UPDATE_CARD_GAME_MAIN_VIEW');
  }

  onCardGameCardUpdateHandler({ cardList, cardLevel }: M_AA_CARDGAME_CARD_UPDATE): void {
    this.setHand(cardList, cardLevel.value);
    this.changed('UPDATE_CARD_GAME_MAIN_VIEW');
  }

  onCardGameStageUpdateHandler({ stageList }: M_AA_CARDGAME_STAGE_UPDATE): void {
    this.setStages(stageList);
    this.changed('UPDATE_CARD_GAME_MAIN_VIEW');
  }

  onCardGameTaskUpdateHandler({ taskList }: M_AA_CARDGAME_TASK_UPDATE): void {
    this.setTasks(taskList);
    this.changed('UPDATE_CARD_GAME_TASK_LIST');
  }

  /**
   * Builds a new array instead of changing the old one. A deal that is still running on the table
   * keeps the list it started with.
   */
  private setHand(cards: readonly ComAttr8MsgVo[], level: number): void {
    this.cardList = cards.map(({ type, value }) => ({ type: type.value, value: value.value }));
    this.cardLevel = level;
  }

  /**
   * An unknown id makes `getTask` return undefined. The values then go into a throwaway object,
   * and the row is passed over without an error.
   */
  private setTasks(list: readonly CardGameTaskMsgVo[]): void {
    for (const { id, num, status } of list)
      Object.assign(this.getTask(id.value) ?? {}, { num, status: status.value as ClaimState });
  }

  /**
   * Passes over unknown ids in the same way as `setTasks`.
   */
  private setStages(list: readonly CardGameStageMsgVo[]): void {
    for (const { id, status } of list)
      Object.assign(this.getCardGameStageCfgVoDicFromId(id.value) ?? {}, { status: status.value as ClaimState });
  }

  /**
   * The dots depend on hands, boxes and tasks alike, so the bubble event follows whichever view
   * event is sent. All fields must be set before the call, since listeners read them from the
   * manager.
   */
  private changed(...views: ('UPDATE_CARD_GAME_TASK_LIST' | 'UPDATE_CARD_GAME_MAIN_VIEW')[]): void {
    for (const view of views) GameDispatcher.send(EventName[view]);
    GameDispatcher.send(EventName.UPDATE_GAME_CARD_BUBBLE);
  }
}
