/*
 * Carries requests and answers between the server, the manager and the boss windows. A challenge
 * asks for the boss's line-up and shows it as details, whose attack button leads back to
 * `battleBossAttack`: that starts a fight, or a sweep if the boss has been beaten. The server's
 * report puts the awards into the manager, where `showFightSelfBossResult` picks them up. For a
 * sweep this happens at once, while for a fight the report only stores them.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type Attempt, attempt, attemptFreely } from '#core/wire/Attempt';
import { FightVo } from '#fight/data/FightVo';
import type { ResultView } from '#fight/data/fightModes';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BattleBossDetailsHeroVo, type BattleBossDetailsVo } from '#hero/team/challenge/BattleBossDetailsVo';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { attackWith, detailsOf, showDetails, showVictory, victoryOf } from '../stage/stages';
import * as wire from './messages';
import { SelfBossManager } from './SelfBossManager';

const TEXT_BEATEN = 1000466;
const TEAM = EmbattleId.SELF_BOSS;

export class SelfBossController extends Controller {
  private readonly manager = SelfBossManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_SELF_BOSS_PANEL, () => {
      if (mayUse(SystemIconID.SELF_BOSS)) PopPanelManager.creatPanel('gamePlay.SelfBossView')?.open();
    });
    this.addEventListener(EventName.TO_SEND_COM_BUY_TIME, ({ data: { type, times } }) => {
      // The event carries the kind of purchase, and those of other kinds are left alone here.
      if (type === ComBuyTimesType.SELF_BOSS)
        attempt(wire.C_MINE_BOSS_BUY_TIMES, { times }).until(wire.M_MINE_BOSS_TIMES);
    });
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_MINE_BOSS_TIMES, (times) => {
      // The manager comes first, because the window reads the new counts from it when the event
      // arrives.
      manager.updateFightTimesMsgVo(times);
      this.dispatcherEvent(EventName.UPDATE_SELF_BOSS_TIMES);
    });
    socket.addMsgListener(wire.M_MINE_BOSS_REPORT, ({ isSweep, battleId, prizeList }) => {
      // Here `battleId` is the boss's id, whereas in `C_MINE_BOSS_BATTLE` it is the team's. If the
      // boss isn't in the table, the text stays empty but the awards are kept.
      const boss = manager.getSelfBossVoById(battleId.value);
      manager.curResultAward = victoryOf(boss ? LanguageUtil.getLanguage(TEXT_BEATEN, boss.title) : '', prizeList);
      // A sweep has no fight that could end, so a won one is made up to show the result. The
      // awards must already be stored at this point.
      if (isSweep.value === 1)
        this.showFightSelfBossResult(Object.assign(new FightVo(), { isWin: true, isSweep: true }));
    });
  }

  override gameStartCallBack(): void {
    // Until the answer comes, the manager counts zero attempts, and so `isShowBubbleStates` is
    // false.
    this.sendSelfBossTimesCMD();
  }

  sendSelfBossTimesCMD(): void {
    // `M_MINE_BOSS_TIMES` also answers a purchase. The attempt claims the answer for this request, so that a purchase
    // that is still waiting doesn't take it.
    attemptFreely(wire.C_MINE_BOSS_TIMES).until(wire.M_MINE_BOSS_TIMES);
  }

  sendSelfBossGroupCMD(id: number): void {
    attempt(wire.C_MINE_BOSS_VIEW, { id })
      .until(wire.M_MINE_BOSS_BATTLE)
      .done((lineUp) => this.showBoss(lineUp));
  }

  /**
   * Leaves it to the caller what to wait for: `sweep` adds the report as the expected answer,
   * while for a fight the bare attempt goes to `attackWith`.
   */
  sendSelfBossBattleReportCMD(bossId: number, battleId: number = TEAM, isSweep = 0): Attempt {
    return attempt(wire.C_MINE_BOSS_BATTLE, { bossId, battleId, isSweep });
  }

  sweep(bossId: number): boolean {
    // The result tells only whether the command was sent. The awards follow with the report.
    return this.sendSelfBossBattleReportCMD(bossId, TEAM, 1).until(wire.M_MINE_BOSS_REPORT).isSent;
  }

  /** Attacks the boss. One that has been beaten before is swept, which needs no team. */
  battleBossAttack(details: BattleBossDetailsVo): boolean {
    const { bossId } = details;
    if (!this.manager.isPassBoss(bossId))
      return attackWith(TEAM, details, () => this.sendSelfBossBattleReportCMD(bossId));
    return this.sweep(bossId);
  }

  /** Shows the victory. This is also called after a sweep, which counts as a win without a fight. */
  showFightSelfBossResult(fight: FightVo): ResultView | null {
    return showVictory(fight, this.manager.curResultAward);
  }

  private showBoss({ bossId, heroList }: wire.M_MINE_BOSS_BATTLE): void {
    const boss = this.manager.getSelfBossVoById(bossId.value);
    // Without a table row there is neither a title nor a prize to show, so the answer is dropped.
    if (!boss) return;
    // The attack function is handed over unbound, and it needs `funThisObject` beside it because
    // it uses `this`. Of a hero's values only `lv` is unwrapped, as the other two are plain
    // numbers in the message.
    const details = detailsOf(TEAM, [], {
      title: boss.title,
      bossId: boss.id,
      heroList: heroList.map(({ heroId, fighting, lv }) =>
        Object.assign(new BattleBossDetailsHeroVo(), { heroId, fight: fighting, level: lv.value }),
      ),
      rewards: boss.prize,
      funThisObject: this,
      attBtnFun: this.battleBossAttack,
    });
    showDetails(details, 'gamePlay.SelfBossView');
  }
}
