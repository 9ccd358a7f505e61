/*
 * Connects the trial's windows, the server's messages and `HeroTrialManager`. Events from the
 * windows become requests, the answers are written into the manager, and further events or `done`
 * callbacks then make the windows read it. The manager also keeps its own copy of each hero, fed
 * here from the events of `HeroManager`. Troop numbers are applied to copies that exist already,
 * so an entry for a hero without a copy has no effect.
 */
import { ClaimState } from '#activity/shared/ClaimState';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_FIGHTERS } from '#core/text/words';
import { attempt, attemptFreely, hasSent } from '#core/wire/Attempt';
import { FightController } from '#fight/control/FightController';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { mayUse } from '#guide/functionOpen/mayUse';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { BattleBossDetailsHeroVo, BattleBossDetailsVo } from '#hero/team/challenge/BattleBossDetailsVo';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { showDetails, victoryOf } from '../stage/stages';
import { preloadBuffAnimation, showBuffAnimation } from './buffAnimation';
import { HeroTrialManager } from './HeroTrialManager';
import * as wire from './messages';
import { HeroTrialFloorVo, HeroTrialVo } from './records';
import { TEXT_FALLEN } from './texts';

const TEXT_PASSED = 64207;
const TEXT_TITLE = 7623000;

export class HeroTrialController extends Controller {
  private readonly manager = HeroTrialManager.getInstance();

  override listNotification(): void {
    this.openWindows();
    this.passRequestsOn();
    this.followHeroes();
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_TRIAL_DATA, (data) => {
      manager.trialVo = new HeroTrialVo().setData(data);
      manager.initTrialHero(data.heroList);
      // `updateBuffAttriVoList` merges into the bonuses that are already held, so they are emptied
      // first. Otherwise a bonus from before a reset would stay if the new list doesn't name its
      // type.
      manager.buffAttriDataList = [];
      manager.updateBuffAttriVoList(data.buffAttriList);
      // Comes last, because the trial window reads `trialVo` as soon as it hears this event.
      this.dispatcherEvent(EventName.TRIAL_LIST_UPDATE);
    });
    socket.addMsgListener(wire.M_TRIAL_VIEW, (view) => {
      manager.checkFloorVo = new HeroTrialFloorVo().setData(view);
    });
    socket.addMsgListener(wire.M_TRIAL_REPORT, ({ floorId, itemList }) => {
      // Kept for `FightHeroTrialWinView`, which reads it when it opens. The report therefore has
      // to be handled before that view is shown, or the view gets the previous result.
      manager.fightSuccessVo = victoryOf(LanguageUtil.getLanguage(TEXT_PASSED, floorId.value), itemList);
    });
    // The event sent here also locks the floors and several buttons of the trial window until a
    // bonus is chosen. An empty list must not send it, since there would be nothing to choose.
    socket.addMsgListener(wire.M_TRIAL_BUFF, ({ list }) => {
      // If the player has left the trial, the choice comes again when he returns.
      if (list.length && PopPanelManager.getPanel('heroTrial.HeroTrialPanel')?.isPop)
        this.dispatcherEvent(EventName.OPEN_TRIAL_BUFF_SELECT_PANEL, list);
    });
    socket.addMsgListener(wire.M_TRIAL_FLOOR_AWARD, ({ list }) => manager.initFloorAwardList(list));
    // Changes awards that the full list has brought. Ids that aren't in that list are ignored, and
    // so is the whole update if the list hasn't come yet.
    socket.addMsgListener(wire.M_TRIAL_FLOOR_AWARD_UPDATE, ({ list }) => manager.updateFloorAwardVoList(list));
    socket.addMsgListener(wire.M_TRIAL_HERO_HP, ({ list }) => manager.updateTrialHero(list));
    // Adds to the held bonuses by type, and the newer entry wins. With types 1 and 3 held, a list
    // of 3 and 5 leaves the old 1, the new 3 and 5.
    socket.addMsgListener(wire.M_TRIAL_BUFF_ATTRI, ({ list }) => manager.updateBuffAttriVoList(list));
    // A `result` of 0 means success. Any other value is the id of the text that tells the player
    // why not, and `trialVo` then stays as it was.
    socket.addMsgListener(wire.M_TRIAL_SWEEP, (sweep) => {
      if (!sweep.result.value) manager.trialVo?.setSweepData(sweep);
      this.dispatcherEvent(EventName.TRIAL_SWEEP_UPDATE);
      if (sweep.result.value) Message.say(sweep.result.value);
      else GetRewardTipsPanel.show(sweep.awardList);
    });
  }

  /**
   * The awards are requested at the start of the game, not first with the trial's window, because
   * `getHeroTrialBubbleState` is false without them. Their arrival also refreshes the red bubble
   * of the play hall.
   */
  override gameStartCallBack(): void {
    this.dispatcherEvent(EventName.REQUEST_TRIAL_FLOOR_AWARD_DATA);
  }

  private openWindows(): void {
    this.addEventListener(EventName.OPEN_HERO_TRIAL_PANEL, () => {
      if (mayUse(SystemIconID.HERO_TRIAL)) PopPanelManager.creatPanel('heroTrial.HeroTrialPanel')?.open();
    });
    // `data` is the mode. An event sent without it opens the window for a fight, so a sweep has to
    // name its mode.
    this.addEventListener(EventName.OPEN_TRIAL_BATTLE_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('heroTrial.TrialEmbattlePanel')?.showPanel(EmbattleId.WAR_TRIAL, data),
    );
    this.addEventListener(EventName.OPEN_TRIAL_FLOOR_AWARD_PANEL, () =>
      PopPanelManager.creatPanel('heroTrial.HeroTrialFloorAwardPanel')?.open(),
    );
    this.addEventListener(EventName.OPEN_TRIAL_SELECT_HERO_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('heroTrial.TrialSelectHeroPanel')?.showPanel(data.embattleId, data.heroId),
    );
    this.addEventListener(EventName.OPEN_TRIAL_BUFF_SELECT_PANEL, ({ data }) => {
      // The animation plays once the chosen bonus is confirmed, so its loading starts while the
      // player is still choosing.
      preloadBuffAnimation();
      PopPanelManager.creatPanel('heroTrial.TrialBuffSelectPanel')?.showPanel(data);
    });
    this.addEventListener(EventName.OPEN_TRIAL_SWEEP_PANEL, () =>
      PopPanelManager.creatPanel('heroTrial.HeroTrialSweepPanel')?.open(),
    );
  }

  private passRequestsOn(): void {
    const { socket } = this;
    // `M_TRIAL_DATA` also answers a reset. The attempt claims the answer for this request, so that a reset that is
    // still waiting doesn't take it.
    this.addEventListener(EventName.REQUEST_TRIAL_DATA, () =>
      attemptFreely(wire.C_TRIAL_DATA).until(wire.M_TRIAL_DATA),
    );
    this.addEventListener(EventName.REQUEST_TRIAL_FLOOR_AWARD_DATA, () => socket.request(wire.C_TRIAL_FLOOR_AWARD));
    this.addEventListener(EventName.REQUEST_TRIAL_BUFF_DATA, () => socket.request(wire.C_TRIAL_BUFF_DATA));
    // `showFloor` takes the floor from the manager and not from the answer. It depends on the
    // `M_TRIAL_VIEW` listener having stored the floor before `done` runs.
    this.addEventListener(EventName.SHOW_TRIAL_FLOOR_VIEW, ({ data: floorId }) =>
      attempt(wire.C_TRIAL_VIEW, { floorId })
        .until(wire.M_TRIAL_VIEW)
        .done(() => this.manager.checkFloorVo && this.showFloor(this.manager.checkFloorVo)),
    );
    // The answer to this attempt is the fight's own message, `M_CITY_ATTACK`, and not one of the
    // trial's. The callback given to `awaitFight` leads back to the team's window.
    this.addEventListener(EventName.TRIAL_ENTER_FIGHT, ({ data: floorId }) =>
      FightController.getInstance().awaitFight(attempt(wire.C_TRIAL_FIGHT, { floorId }).until(M_CITY_ATTACK), () =>
        this.dispatcherEvent(EventName.OPEN_TRIAL_BATTLE_PANEL),
      ),
    );
    // The answer goes through the `M_TRIAL_DATA` listener, which replaces floors, troops and
    // bonuses together, so nothing is cleared beforehand.
    this.addEventListener(EventName.HERO_TRIAL_RESET, () => attempt(wire.C_TRIAL_RESET).until(wire.M_TRIAL_DATA));
    this.addEventListener(EventName.REQUEST_TRIAL_SWEEP, () => attempt(wire.C_TRIAL_SWEEP).until(wire.M_TRIAL_SWEEP));
    this.addEventListener(EventName.HERO_TRIAL_SELECT_BUFF, ({ data: buffId }) =>
      attempt(wire.C_TRIAL_SELECT_BUFF, { buffId }).until(wire.M_TRIAL_BUFF_ATTRI).done(showBuffAnimation),
    );
    // An award update can concern other awards, so the attempt ends with the one that shows this
    // `id` as taken. When claiming 3, an update with 4 taken or 3 merely ready doesn't count. The
    // items on show come from the config table, and an id without a row shows an empty list.
    this.addEventListener(EventName.HERO_TRIAL_RECEIVE_FLOOR_AWARD, ({ data: id }) =>
      attempt(wire.C_TRIAL_RECEIVE_FLOOR_AWARD, { id })
        .until(wire.M_TRIAL_FLOOR_AWARD_UPDATE, ({ list }) =>
          list.some((award) => award.id.value === id && award.state.value === ClaimState.TAKEN),
        )
        .done(() => GetRewardTipsPanel.show(this.manager.floorAwards.get(id)?.awardList ?? [])),
    );
  }

  private followHeroes(): void {
    const { manager } = this;
    const heroes = HeroManager.getInstance();
    // The new list replaces the whole map, so heroes who are missing from it lose their copies.
    heroes.addEventListener(EventName.HERO_LIST_UPDATE, () => manager.initHeroList(heroes.heroListVoNotSort));
    // `updateTrialHeroVo` makes a copy if there is none, so a hero who is new to the trial needs
    // no separate case.
    heroes.addEventListener(EventName.HERO_MSG_VO_UPDATE, ({ data }: LumEvent<HeroVo>) =>
      manager.updateTrialHeroVo(data),
    );
    heroes.addEventListener(EventName.DELETE_HERO, ({ data }: LumEvent<number>) => manager.removeTrialHeroVo(data));
  }

  private showFloor({ floorId, heroList, rewards }: HeroTrialFloorVo): void {
    // `floorId` is fixed when the window opens: the attack button keeps to this floor even if
    // `checkFloorVo` is replaced meanwhile.
    const details = Object.assign(new BattleBossDetailsVo(), {
      title: LanguageUtil.getLanguage(TEXT_TITLE, floorId),
      bossId: floorId,
      rewards,
      heroList: heroList.map(({ heroId, level, fight, leftBingli, totalHp }) => {
        // The names differ between the two records: a guard with 300 of 1200 troops gets
        // `leftBingli` 300 and `bingLi` 1200.
        const troops = { leftBingli, bingLi: totalHp, showProgressBar: true };
        return Object.assign(new BattleBossDetailsHeroVo(), { heroId, level, fight }, troops);
      }),
      embattleBtnFun: () => this.dispatcherEvent(EventName.OPEN_TRIAL_BATTLE_PANEL),
      attBtnFun: () => this.attack(floorId),
    });
    showDetails(details, 'heroTrial.HeroTrialPanel', 'heroTrial.HeroTrialSweepPanel');
  }

  /**
   * Attacks a floor. Returns true if the request was sent, and also if the window of the player's team has opened
   * instead.
   */
  private attack(floorId: number): boolean {
    // `canFight` needs one hero standing, but a direct attack needs a team with nobody fallen.
    // With one of three fallen, the player gets `TEXT_FALLEN`; with all fallen or an empty team,
    // `TEXT_NO_FIGHTERS`. Both cases open the team's window, which takes the fallen out when it is
    // shown.
    const { canFight, team } = this.manager;
    if (canFight && !team.some(({ isFallen }) => isFallen))
      return hasSent(() => this.dispatcherEvent(EventName.TRIAL_ENTER_FIGHT, floorId));
    Message.say(canFight ? TEXT_FALLEN : TEXT_NO_FIGHTERS);
    this.dispatcherEvent(EventName.OPEN_TRIAL_BATTLE_PANEL);
    return true;
  }
}
