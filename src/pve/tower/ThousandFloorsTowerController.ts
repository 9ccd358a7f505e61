/*
 * Runs the tower between its windows, the server and ThousandFloorsTowerManager. Messages are
 * written into the manager first and announced on the bus afterwards, since those events carry no
 * data. A floor's details hold this controller's own methods as button handlers, so a tap on
 * attack or sweep comes back here, is checked against passFloor and the attempts left, and goes
 * out through sendBattle(). Answers with a result other than 0 are refusals and leave the
 * manager's state alone.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_ATTEMPTS } from '#core/text/words';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { escapeMarkup } from '#engine/text/markup';
import { FightController } from '#fight/control/FightController';
import { M_CITY_ATTACK } from '#fight/data/messages';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { mayUse } from '#guide/functionOpen/mayUse';
import type { BattleBossDetailsVo } from '#hero/team/challenge/BattleBossDetailsVo';
import { amountsOf } from '#items/prop/amounts';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { StageAwardState } from '../stage/awardRows';
import { attackWith, detailsOf, showDetails, showSweep, victoryOf } from '../stage/stages';
import * as wire from './messages';
import { ThousandFloorsTowerManager } from './ThousandFloorsTowerManager';
import { TEXT_NOBODY, TEXT_NOT_PASSED, TEXT_RECORD, TEXT_TOO_HIGH } from './texts';

const TEXT_NO_PURCHASES = 14100;
const TEXT_TITLE = 14101;
const TEXT_BUY = 58033;
const TEXT_PASSED = 7617100;
const TEXT_NEXT_FLOOR = 7617106;
const PARAM_PRICE = 362;
const PARAM_PRICE_STEP = 363;
const TEAM = EmbattleId.THOUSAND_FLOORS_TOWER;

const text = (id: number, ...values: (string | number)[]) => LanguageUtil.getLanguage(id, ...values);

export class ThousandFloorsTowerController extends Controller {
  private readonly tower = ThousandFloorsTowerManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL, () => {
      if (!mayUse(SystemIconID.THOUSAND_FLOORS_TOWER)) return;
      PopPanelManager.creatPanel('thousandFloorsTower.ThousandFloorsTowerPanel')?.open();
      socket.request(wire.C_THOUSAND_FLOORS_TOWER_RANK);
    });
    this.addEventListener(EventName.OPEN_THOUSAND_FLOORS_TOWER_RANK_PANEL, () => {
      PopPanelManager.creatPanel('thousandFloorsTower.ThousandFloorsTowerRankPanel')?.open();
      socket.request(wire.C_THOUSAND_FLOORS_TOWER_RANK);
    });
    this.addEventListener(EventName.OPEN_THOUSAND_FLOORS_TOWER_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('thousandFloorsTower.ThousandFloorsTowerAwardPanel')?.open(),
    );
    this.addEventListener(EventName.CLOSE_THOUSAND_FLOORS_TOWER_AWARD_PANEL, () =>
      PopPanelManager.closePanel('thousandFloorsTower.ThousandFloorsTowerAwardPanel'),
    );
    this.addEventListener(EventName.TO_SEND_COM_BUY_TIME, ({ data: { type, times } }) => {
      if (type === ComBuyTimesType.THOUSAND_FLOORS_TOWER)
        attempt(wire.C_THOUSAND_FLOORS_TOWER_BUY_TIMES, { times }).until(wire.M_THOUSAND_FLOORS_TOWER_BUY_TIMES);
    });
  }

  override registerMsgHandler(): void {
    const { socket, tower } = this;
    socket.addMsgListener(wire.M_THOUSAND_FLOORS_TOWER_MY_INFO, (info) => {
      tower.updateMyInfo(info);
      this.dispatcherEvent(EventName.THOUSAND_FLOORS_TOWER_MY_INFO_UPDATE);
      this.announceAwards();
    });
    socket.addMsgListener(wire.M_THOUSAND_FLOORS_TOWER_BUY_TIMES, ({ result, buyTimes, remainTimes }) => {
      if (result) return Message.say(result);
      tower.buyTimes = buyTimes.value;
      tower.remainTimes = remainTimes.value;
      this.dispatcherEvent(EventName.THOUSAND_FLOORS_TOWER_MY_INFO_UPDATE);
    });
    socket.addMsgListener(wire.M_THOUSAND_FLOORS_TOWER_REPORT, (report) => {
      // Sweeps and refusals go to showSweep(), while the report of a fight becomes a victory view
      // that is kept in the manager.
      if (report.result || report.isSweep.value) showSweep(report);
      else tower.fightSuccessVo = this.victoryIn(report);
    });
    socket.addMsgListener(wire.M_THOUSAND_FLOORS_TOWER_GET_STAGE_AWARD, ({ result, stage }) => {
      if (result) return Message.say(result);
      tower.stageStates.set(stage.value, StageAwardState.TAKEN);
      GetRewardTipsPanel.show(amountsOf(tower.stageAwards.get(stage.value)?.award ?? []));
      this.announceAwards();
    });
    socket.addMsgListener(wire.M_THOUSAND_FLOORS_TOWER_RANK, (rank) => {
      tower.updateRank(rank);
      this.dispatcherEvent(EventName.THOUSAND_FLOORS_TOWER_RANK_UPDATE);
    });
  }

  override gameStartCallBack(): void {
    // The checks for attacks and sweeps rely on passFloor and remainTimes in the manager, so the
    // player's progress is asked for at the start.
    this.socket.request(wire.C_THOUSAND_FLOORS_TOWER_MY_INFO);
  }

  sendFloorInfo(floor: number): void {
    if (this.isReachable(floor)) {
      this.askForFloor(floor, (details) => showDetails(details, 'thousandFloorsTower.ThousandFloorsTowerPanel'));
    }
  }

  sendPlayBack(fightId: string): void {
    this.dispatcherEvent(EventName.REQUEST_FIGHT_REPLAY, { fightId });
  }

  sendGetStageAward(stage: number): void {
    attempt(wire.C_THOUSAND_FLOORS_TOWER_GET_STAGE_AWARD, { stage }).until(
      wire.M_THOUSAND_FLOORS_TOWER_GET_STAGE_AWARD,
    );
  }

  /**
   * Begins a fight for a floor, and returns false if it isn't allowed. The floor after the last
   * passed one is free, a passed one costs an attempt: with passFloor 7, floor 9 is refused, 8
   * goes ahead and 7 needs an attempt left.
   */
  attackFun(details: BattleBossDetailsVo): boolean {
    const floor = details.bossId;
    if (!this.isReachable(floor) || (floor <= this.tower.passFloor && !this.hasAttempt())) return false;
    return attackWith(TEAM, details, () => this.sendBattle(floor));
  }

  /**
   * With passFloor 7, floor 8 is within reach but can't be swept yet, while floor 7 can if an
   * attempt is left. The attempt is checked last, since that check may open the offer to buy more.
   */
  sweepFun({ bossId: floor }: BattleBossDetailsVo): void {
    if (!this.isReachable(floor)) return;
    if (floor > this.tower.passFloor) Message.say(TEXT_NOT_PASSED);
    else if (this.hasAttempt()) this.sendBattle(floor, true).until(wire.M_THOUSAND_FLOORS_TOWER_REPORT);
  }

  /** Offers to buy attempts. `otherwise` is the text that is shown if no more can be bought today. */
  offerAttempts(otherwise = TEXT_NO_PURCHASES): void {
    const { buyTimes: curBuyCount, maxBuyTimes: maxBuyCount, remainBuyTimes } = this.tower;
    if (remainBuyTimes <= 0) {
      Message.say(otherwise);
      return;
    }
    const [price, addPrice] = [param(PARAM_PRICE), param(PARAM_PRICE_STEP)];
    // The price of buying all attempts, as the sum of a rising series: 4 purchases at 10 with a
    // step of 5 make 40 + 4 * 3 * 5 / 2 = 70, the same as 10 + 15 + 20 + 25.
    const maxPrice = maxBuyCount * price + (maxBuyCount * (maxBuyCount - 1) * addPrice) / 2;
    const type = ComBuyTimesType.THOUSAND_FLOORS_TOWER;
    ComBuyTimesPanel.show({ type, price, addPrice, maxPrice, tips: text(TEXT_BUY), curBuyCount, maxBuyCount });
  }

  /** The victory view for a floor. It has a button to the next floor, unless that costs an attempt. */
  private victoryIn({ floor: { value: floor }, awardList }: wire.M_THOUSAND_FLOORS_TOWER_REPORT): ComFightSuccessVo {
    const { passFloor, maxFloor } = this.tower;
    const victory = victoryOf(text(TEXT_PASSED, floor), awardList);
    // With passFloor 7, a repeat of floor 5 gets no button, as floor 6 would cost an attempt,
    // whereas 7 leads to 8, which is new. The top floor has no next one.
    if (floor < passFloor || floor >= maxFloor) return victory;
    const nextBtnLabel = text(TEXT_NEXT_FLOOR);
    return Object.assign(victory, { nextBtnLabel, nextBtnFun: this.climbTo, funThisObject: this, funParam: floor + 1 });
  }

  /**
   * Checks neither reach nor attempts, because victoryIn() offers just the floor after one that is
   * not below passFloor.
   */
  private climbTo(floor: number): void {
    // The tower opens first, so that the player is there if the server refuses the fight.
    this.dispatcherEvent(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL);
    FightController.getInstance().awaitFight(this.sendBattle(floor).until(M_CITY_ATTACK), () =>
      // The team's window also shows the floor's enemies. It doesn't open if the player has left the tower meanwhile.
      this.askForFloor(
        floor,
        (details) =>
          PopPanelManager.getPanel('thousandFloorsTower.ThousandFloorsTowerPanel')?.isOnTop &&
          details.embattleBtnFun?.(details),
      ),
    );
  }

  /**
   * Serves both the details window and the step up from a victory. `show` runs only once the
   * floor's message has arrived.
   */
  private askForFloor(floor: number, show: (details: BattleBossDetailsVo) => void): void {
    attempt(wire.C_THOUSAND_FLOORS_TOWER_FLOOR_INFO, { floor })
      .until(wire.M_THOUSAND_FLOORS_TOWER_FLOOR_INFO)
      .done((info) => show(this.detailsIn(info)));
  }

  /**
   * Ends the attempt when a report carries a refusal. The message that counts as success is left
   * to the caller: climbTo() waits for M_CITY_ATTACK, sweepFun() for the report.
   */
  private sendBattle(floor: number, isSweep = false): Attempt {
    return attempt(wire.C_THOUSAND_FLOORS_TOWER_BATTLE, { floor, isSweep: Number(isSweep) }).unless(
      wire.M_THOUSAND_FLOORS_TOWER_REPORT,
      ({ result }) => !!result,
    );
  }

  private isReachable(floor: number): boolean {
    const isReachable = floor <= this.tower.passFloor + 1;
    if (!isReachable) Message.say(TEXT_TOO_HIGH);
    return isReachable;
  }

  /**
   * Offers a purchase when no attempt is left and still returns false then: bought attempts count
   * only once the server's answer has updated remainTimes, so the player has to tap again.
   */
  private hasAttempt(): boolean {
    if (this.tower.remainTimes <= 0) this.offerAttempts(TEXT_NO_ATTEMPTS);
    return this.tower.remainTimes > 0;
  }

  private detailsIn(info: wire.M_THOUSAND_FLOORS_TOWER_FLOOR_INFO): BattleBossDetailsVo {
    const { tower } = this;
    const floor = info.floor.value;
    const row = tower.getFloorCfg(floor);
    const isPassed = tower.passFloor >= floor;
    // The first award is listed, ahead of the usual ones, only until the floor is passed. A floor
    // without a row in the table gets an empty list.
    const first = (!isPassed && row?.firstAward) || [];
    return detailsOf(TEAM, info.deployMonsterList, {
      title: text(TEXT_TITLE, floor),
      bossId: floor,
      rewards: [...first, ...amountsOf(row?.award ?? [])],
      hasFirstAward: first.length > 0,
      funThisObject: this,
      attBtnFun: this.attackFun,
      showRecord: true,
      // The record window gets the floor's message as it came. The player's name in the label
      // below is escaped, since a name may contain characters that would be read as markup; if it
      // is empty, another text takes its place.
      recordBtnFun: () => PopPanelManager.creatPanel('thousandFloorsTower.ThousandFloorsTowerRecordPanel')?.open(info),
      recordLblStr: text(TEXT_RECORD, escapeMarkup(info.minFightPlayer.playerName) || text(TEXT_NOBODY)),
      canSweep: isPassed,
      sweepBtnFun: this.sweepFun,
    });
  }

  /**
   * Called after the player's info and after a taken award, since both can change which awards are
   * open; the main city's bubble is refreshed along with the event.
   */
  private announceAwards(): void {
    this.dispatcherEvent(EventName.THOUSAND_FLOORS_TOWER_AWARD_UPDATE);
    MainCityManager.getInstance().updatePlayHallRedBubble();
  }
}
