/*
 * Links the camp battles' windows, the server and `CampBattleManager`. Events from the windows
 * open panels or send requests; messages from the server are first stored in the manager and then
 * announced by an event, on which the open windows draw themselves. A fight takes two steps:
 * `askForDungeon` fetches the guards and shows them, and the attack button of that window calls
 * `attackFun`.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import type { BattleBossDetailsVo } from '#hero/team/challenge/BattleBossDetailsVo';
import { amountsOf } from '#items/prop/amounts';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { StageAwardState } from '../stage/awardRows';
import { attackWith, detailsOf, showDetails, showSweep, victoryOf } from '../stage/stages';
import { type CampBattleConfigVo, CampBattleManager } from './CampBattleManager';
import { CAMP_TEAMS } from './campTeams';
import * as wire from './messages';
import { TEXT_TITLE } from './texts';

const TEXT_PASSED = 7617300;

export class CampBattleController extends Controller {
  private readonly manager = CampBattleManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CAMP_BATTLE_PANEL, () => {
      // The check for the unlocked function guards this entrance alone; the other panels open
      // without it.
      if (mayUse(SystemIconID.CAMP_BATTLE)) PopPanelManager.creatPanel('campBattle.CampBattlePanel')?.open();
    });
    this.addEventListener(EventName.OPEN_CAMP_BATTLE_DUP_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('campBattle.CampBattleDupPanel')?.show(data),
    );
    this.addEventListener(EventName.OPEN_CAMP_BATTLE_RANK_PANEL, () => {
      PopPanelManager.creatPanel('campBattle.CampBattleRankPanel')?.open();
      // The window opens before the ranking is there. The answer is stored below and announced
      // with CAMP_BATTLE_RANK_UPDATE.
      this.socket.request(wire.C_CAMP_BATTLE_RANK);
    });
    this.addEventListener(EventName.OPEN_CAMP_BATTLE_STAGE_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('campBattle.CampBattleStageAwardPanel')?.open(),
    );
    this.addEventListener(EventName.CLOSE_CAMP_BATTLE_STAGE_AWARD_PANEL, () =>
      PopPanelManager.closePanel('campBattle.CampBattleStageAwardPanel'),
    );
    this.addEventListener(EventName.TO_SEND_COM_BUY_TIME, ({ data: { type, times } }) => {
      // The event serves several kinds of purchases, so those of another type must be passed over
      // here.
      if (type === ComBuyTimesType.CAMP_BATTLE)
        attempt(wire.C_CAMP_BATTLE_BUY_COUNT, { times }).until(wire.M_CAMP_BATTLE_BUY_COUNT);
    });
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_CAMP_BATTLE_INFO, (info) => {
      manager.setInfo(info);
      this.dispatcherEvent(EventName.CAMP_BATTLE_INFO_UPDATE);
    });
    socket.addMsgListener(wire.M_CAMP_BATTLE_PASS_UPDATE, ({ battleId }) => {
      // Adds a single dungeon to the set, whereas M_CAMP_BATTLE_INFO replaces the whole set. Both
      // send the same event.
      manager.passed.add(battleId.value);
      this.dispatcherEvent(EventName.CAMP_BATTLE_INFO_UPDATE);
    });
    socket.addMsgListener(wire.M_CAMP_BATTLE_UPDATE, ({ useCount }) => {
      manager.useCount = useCount.value;
      this.dispatcherEvent(EventName.CAMP_BATTLE_TIMES_UPDATE);
    });
    socket.addMsgListener(wire.M_CAMP_BATTLE_BUY_COUNT, ({ buyCount }) => {
      manager.buyCount = buyCount.value;
      this.dispatcherEvent(EventName.CAMP_BATTLE_TIMES_UPDATE);
    });
    socket.addMsgListener(wire.M_CAMP_BATTLE_REPORT, ({ battleId, awardList }) => {
      const tips = LanguageUtil.getLanguage(TEXT_PASSED, manager.getConfigById(battleId.value)?.number ?? 0);
      // The report comes before the fight, so the result is only kept here and nothing is shown
      // yet.
      manager.fightSuccessVo = victoryOf(tips, awardList);
    });
    socket.addMsgListener(wire.M_CAMP_BATTLE_SWEEP, showSweep);
    socket.addMsgListener(wire.M_CAMP_BATTLE_RANK, ({ rankList, myRank }) => {
      manager.rankList = rankList;
      manager.myRank = myRank.value;
      this.dispatcherEvent(EventName.CAMP_BATTLE_RANK_UPDATE);
    });
    socket.addMsgListener(wire.M_CAMP_BATTLE_STAGE_AWARD, ({ list }) => {
      // States are merged by id, so an award that a message does not name keeps its last state.
      // The manager must be filled before the event and the red bubble, since the windows read the
      // states from it.
      for (const { id, state } of list) manager.stageStates.set(id.value, state.value);
      this.dispatcherEvent(EventName.CAMP_BATTLE_STAGE_AWARD_UPDATE);
      MainCityManager.getInstance().updatePlayHallRedBubble();
    });
  }

  /**
   * The window opens only after the answer, and `showDungeon` takes the dungeon from the id in
   * that answer, not from the tapped row.
   */
  askForDungeon({ type, id }: CampBattleConfigVo): void {
    attempt(wire.C_CAMP_BATTLE_DATA, { battleType: type, battleId: id })
      .until(wire.M_CAMP_BATTLE_DATA)
      .done((data) => this.showDungeon(data));
  }

  sendSweepCmd({ type, id }: CampBattleConfigVo): void {
    attempt(wire.C_CAMP_BATTLE_SWEEP, { battleType: type, battleId: id }).until(wire.M_CAMP_BATTLE_SWEEP);
  }

  sendStageAwardGetCmd(id: number): void {
    const row = this.manager.stageAwards.get(id);
    // The awaited message lists states of stage awards and does not say which claim it answers.
    // The attempt therefore counts as done only when this award is taken, which `receiveState`
    // reads afresh from the manager. The reward window thus waits for the new state.
    attempt(wire.C_CAMP_BATTLE_STAGE_AWARD_GET, { id })
      .until(wire.M_CAMP_BATTLE_STAGE_AWARD, () => row?.receiveState === StageAwardState.TAKEN)
      .done(() => GetRewardTipsPanel.show(amountsOf(row?.award)));
  }

  /**
   * Returns whether the attack was sent. The command is handed over as a function, so `attackWith`
   * decides if it is made at all.
   */
  attackFun(details: BattleBossDetailsVo): boolean {
    const battleId = details.bossId;
    const battleType = this.manager.getConfigById(battleId)?.type ?? 0;
    const isSent = attackWith(CAMP_TEAMS[battleType], details, () =>
      attempt(wire.C_CAMP_BATTLE_ATTACK, { battleType, battleId }),
    );
    // A fight that was not sent must not change the camp to which the next one returns.
    if (isSent) this.manager.attackType = battleType;
    return isSent;
  }

  private showDungeon({ battleId, heroList }: wire.M_CAMP_BATTLE_DATA): void {
    const dungeon = this.manager.getConfigById(battleId.value);
    // An id without a config row shows nothing.
    if (!dungeon) return;
    // `attackFun` is passed without being bound, so `funThisObject` has to supply the controller
    // as its `this`. The `bossId` set here is what `attackFun` later uses to find the camp again.
    const details = detailsOf(CAMP_TEAMS[dungeon.type], heroList, {
      title: LanguageUtil.getLanguage(TEXT_TITLE, dungeon.number),
      bossId: dungeon.id,
      rewards: amountsOf(dungeon.first_award),
      funThisObject: this,
      attBtnFun: this.attackFun,
    });
    // The guards of the camps have only a quality and a level, so their stars are hidden.
    for (const guard of details.heroList) if (guard) guard.star = 0;
    showDetails(details, 'campBattle.CampBattleDupPanel');
  }
}
