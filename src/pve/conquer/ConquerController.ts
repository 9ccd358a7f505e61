/*
 * Links the conquer windows, `ConquerManager` and the server. Bus events become requests or opened
 * panels, and server messages go to the manager, which stores them. At game start it asks for the
 * progress and the soul weapons. A battle goes from `attackFun` through `REQUEST_CONQUER_BATTLE`
 * to the fight controller; the report of a battle leaves its text and awards in `fightSuccessVo`
 * and has the soul weapons fetched again.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { EmbattleId } from '#core/const/EmbattleId';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_FIGHTERS } from '#core/text/words';
import { type Attempt, attempt, hasSent } from '#core/wire/Attempt';
import { FightController } from '#fight/control/FightController';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { mayUse } from '#guide/functionOpen/mayUse';
import { HeroManager } from '#hero/own/HeroManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { victoryOf } from '../stage/stages';
import { ConquerManager } from './ConquerManager';
import * as wire from './messages';
import type { ConquerConfigVo } from './records';

const TEXT_BOSS_BEATEN = 994622;
const TEXT_STAGE_PASSED = 994623;

export class ConquerController extends Controller {
  private readonly manager = ConquerManager.getInstance();

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.OPEN_BATTLE_ALL_DIMENSIONS_PANEL, ({ data }) => this.openFloor(data));
    this.addEventListener(EventName.OPEN_CONQUER_BATTLE_VIEW, ({ data }) => this.openStage(data));
    this.addEventListener(EventName.REQUEST_CONQUER_BATTLE, ({ data: conquerId }) => {
      // This request is answered by the fight module's general attack message, not by one of the
      // conquer messages.
      const request = attempt(wire.C_CONQUER_BATTLE, { conquerId }).until(M_CITY_ATTACK);
      const stage = this.manager.getConquerVo(conquerId);
      // The callback leads to the team window for this stage. For an id that isn't in the table it
      // does nothing.
      FightController.getInstance().awaitFight(request, () => stage && this.embattleFun(stage));
    });
    this.addEventListener(EventName.OPEN_SELECT_SOUL_WEAPON_PANEL, () =>
      PopPanelManager.creatPanel('ConquerSelectPanel', true),
    );
    this.addEventListener(EventName.CLOSE_SELECT_SOUL_WEAPON_PANEL, () =>
      PopPanelManager.closePanel('ConquerSelectPanel'),
    );
    this.addEventListener(EventName.OPEN_PASS_CONDITION_PANEL, () =>
      PopPanelManager.creatPanel('ConquerPassConditionPanel', true),
    );
    this.addEventListener(EventName.CLOSE_PASS_CONDITION_PANEL, () =>
      PopPanelManager.closePanel('ConquerPassConditionPanel'),
    );
    this.addEventListener(EventName.SELECT_SOUL_WEAPON, ({ data }) => {
      socket.request(wire.C_CONQUER_SELECT_SOUL_WEAPON, data);
      // The bag and `getIsCanSelectSoulWeapon` go by the held list, which still lacks the choice
      // until this answer arrives.
      this.askSoulWeapons();
    });
    this.addEventListener(EventName.REQUEST_CONQUER_SOUL_WEAPON_DATA, () => this.askSoulWeapons());
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    socket.addMsgListener(wire.M_CONQUER_INFO, (info) => {
      // The manager stores the message first, because `isShowBubble` reads the pass count and the
      // passed stages from it.
      manager.onConquerInfoHandler(info);
      MainCityManager.getInstance().updatePlayHallRedBubble();
    });
    socket.addMsgListener(wire.M_CONQUER_VIEW, manager.onConquerViewHandler, manager);
    socket.addMsgListener(wire.M_CONQUER_SOUL_WEAPON_DATA, manager.onSoulWeaponDataHandler, manager);
    socket.addMsgListener(wire.M_CONQUER_REPORT, this.onConquerReportHandler, this);
  }

  override gameStartCallBack(): void {
    this.socket.request(wire.C_CONQUER_INFO);
    this.askSoulWeapons();
  }

  /** Asks for the battle. Returns whether the request was sent. */
  attackFun(stage: ConquerConfigVo): boolean {
    if (!HeroManager.getInstance().checkCanFight(EmbattleId.CONQUER_DEPLOY_ID)) {
      Message.say(TEXT_NO_FIGHTERS);
      this.embattleFun(stage);
      return false;
    }
    // The request is made by the listener for this event, so the dispatch runs inside `hasSent`,
    // which reports whether one went out.
    return hasSent(() => this.dispatcherEvent(EventName.REQUEST_CONQUER_BATTLE, stage.id));
  }

  embattleFun(stage: ConquerConfigVo): void {
    this.dispatcherEvent(EventName.OPEN_COM_EMBATTLE_PANEL, { EmbattleId: EmbattleId.CONQUER_DEPLOY_ID, data: stage });
  }

  /**
   * Waits for the view of this very stage: after requests for stages 12 and 13, the answer for 13
   * doesn't complete the one for 12. The enemies themselves reach the manager through the listener
   * in `registerMsgHandler`.
   */
  askForEnemies(conquerId: number): Attempt<wire.M_CONQUER_VIEW> {
    return attempt(wire.C_CONQUER_VIEW, { conquerId }).until(
      wire.M_CONQUER_VIEW,
      (view) => view.conquerId === conquerId,
    );
  }

  /**
   * Without a floor in the event, the window starts at the highest floor open to the player.
   */
  private openFloor(floor = this.manager.highestOpenFloor): void {
    if (!mayUse(SystemIconID.CONQUER)) return;
    // Set before the window opens, since the window draws this floor as soon as it becomes active.
    this.manager.floor = floor;
    // `isShowBubble` needs a 1 here, so the red dot is off once the hub is updated below.
    this.manager.firstLogin = 0;
    PopPanelManager.creatPanel('ConquerMainPanelView', true);
    // Updates the window, which may have been open already, and the red dot of the hub.
    this.dispatcherEvent(EventName.UPDATE_CONQUER_PANEL_VIEW);
    MainCityManager.getInstance().updatePlayHallRedBubble();
  }

  /**
   * Asks for the enemies first and opens the window on their arrival, so that the line-up has
   * something to show. An unknown id is ignored.
   */
  private openStage(conquerId: number): void {
    const stage = this.manager.getConquerVo(conquerId);
    if (!stage) return;
    this.askForEnemies(conquerId).done(() => {
      // On a slow line, a battle may have begun since the player asked. The window doesn't open over it.
      if (!GameManager.getInstance().isFight) PopPanelManager.creatPanel('ConquerBattlePanel')?.open(stage);
    });
  }

  private onConquerReportHandler({ conquerId, awardList }: wire.M_CONQUER_REPORT): void {
    const stage = this.manager.getConquerVo(conquerId);
    // Without a table row there's no floor or number for the text, so the report is dropped.
    if (!stage) return;
    const tips = LanguageUtil.getLanguage(stage.isBoss ? TEXT_BOSS_BEATEN : TEXT_STAGE_PASSED, stage.floor, stage.sort);
    this.manager.fightSuccessVo = victoryOf(tips, awardList);
    this.askSoulWeapons();
  }

  private askSoulWeapons(): void {
    this.socket.request(wire.C_CONQUER_SOUL_WEAPON_DATA);
  }
}
