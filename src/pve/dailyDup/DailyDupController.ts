/*
 * Carries the traffic of the daily dungeons between the server, the manager and the windows.
 * Incoming counts are stored in the manager before the event goes out, so that listeners read the
 * new values. A challenge takes two steps: `sendDupData` asks for the enemies, and the details
 * built from the answer carry `attackFun` as their attack callback. Attacks and sweeps are refused
 * here when no attempt is left.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_ATTEMPTS } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import type { BattleBossDetailsVo } from '#hero/team/challenge/BattleBossDetailsVo';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { attackWith, detailsOf, showDetails, showSweep, victoryOf } from '../stage/stages';
import { type DailyDupCfgVo, DailyDupManger } from './DailyDupManger';
import * as wire from './messages';

const TEXT_PASSED = 7617200;

const titleOf = ({ title_name, name }: DailyDupCfgVo) => `${title_name}·${name}`;

export class DailyDupController extends Controller {
  private readonly manager = DailyDupManger.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_DAILY_DUP, ({ data }) => {
      // Without a type in the event, the tab of type 1 opens.
      if (mayUse(SystemIconID.DAILY_DUP)) PopPanelManager.creatPanel('dailyDup.DailyDupPanel')?.showPanel(data ?? 1);
    });
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // The event follows the loop, so the panel redraws once for the whole list and not once per
    // type.
    socket.addMsgListener(wire.M_DAILY_DUP_LIST, ({ list }) => {
      for (const info of list) manager.update(info);
      this.dispatcherEvent(EventName.DAILY_DUP_INFO_LIST_UPDATE);
      MainCityManager.getInstance().updatePlayHallRedBubble();
    });
    socket.addMsgListener(wire.M_DAILY_DUP_UPDATE, ({ info }) => {
      manager.update(info);
      this.dispatcherEvent(EventName.DAILY_DUP_INFO_UPDATE);
      MainCityManager.getInstance().updatePlayHallRedBubble();
    });
    // The report comes before the fight, so the result waits in the manager until the win is
    // shown. An unknown dungeon only costs the title; the awards are kept.
    socket.addMsgListener(wire.M_DAILY_DUP_REPORT, ({ dupId, awardList }) => {
      const dungeon = manager.dungeons.get(dupId.value);
      manager.fightSuccessVo = victoryOf(
        dungeon ? LanguageUtil.getLanguage(TEXT_PASSED, titleOf(dungeon)) : '',
        awardList,
      );
    });
    socket.addMsgListener(wire.M_DAILY_DUP_SWEEP, showSweep);
  }

  sendDupData(dupType: number, dupId: number): void {
    // This message has no listener above, so the details open only as the answer to a request made
    // here.
    attempt(wire.C_DAILY_DUP_DATA, { dupType, dupId })
      .until(wire.M_DAILY_DUP_DATA)
      .done((data) => this.showDungeon(data));
  }

  sendBuy(dupType: number): void {
    // Needs no callback, because the listener for the same message stores the new counts and
    // announces them.
    attempt(wire.C_DAILY_DUP_BUY, { dupType }).until(wire.M_DAILY_DUP_UPDATE);
  }

  sendSweep({ type, dupId }: DailyDupCfgVo): void {
    if (this.hasAttempt(type)) attempt(wire.C_DAILY_DUP_SWEEP, { dupId }).until(wire.M_DAILY_DUP_SWEEP);
  }

  attackFun(details: BattleBossDetailsVo): boolean {
    const dupId = details.bossId;
    // An unknown dungeon counts as type 0. Without a cost row or counts for that type the
    // remainder is 0, and the attack is refused.
    const type = this.manager.dungeons.get(dupId)?.type ?? 0;
    if (!this.hasAttempt(type)) return false;
    const isSent = attackWith(EmbattleId.DAILY_DUP, details, () => attempt(wire.C_DAILY_DUP_ATTACK, { dupId }));
    // Set only after a sent attack, because the return from the fight opens the tab of this type.
    if (isSent) this.manager.attackType = type;
    return isSent;
  }

  private hasAttempt(type: number): boolean {
    // With 1 free attempt, 1 bought and 2 used, 1 + 1 − 2 = 0 remain, so the player gets the
    // message and the caller false.
    const has = this.manager.getRemainTimesBuyType(type) > 0;
    if (!has) Message.say(TEXT_NO_ATTEMPTS);
    return has;
  }

  private showDungeon({ dupId, heroList }: wire.M_DAILY_DUP_DATA): void {
    const dungeon = this.manager.dungeons.get(dupId.value);
    if (!dungeon) return;
    // `attackFun` is handed over unbound. `funThisObject` has to go with it, since the method
    // reads `this.manager`.
    const details = detailsOf(EmbattleId.DAILY_DUP, heroList, {
      title: titleOf(dungeon),
      bossId: dungeon.dupId,
      rewards: dungeon.awardList,
      funThisObject: this,
      attBtnFun: this.attackFun,
    });
    showDetails(details, 'dailyDup.DailyDupPanel');
  }
}
