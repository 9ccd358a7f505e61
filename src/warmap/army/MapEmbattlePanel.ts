/*
 * Lets the player arrange his armies and, if there is a target, sends one of them out. A tap on
 * the expedition button starts a chain of requests: fill up the troops, save their distribution,
 * ask the player, save the army, send the march. `step` holds the request that the chain waits
 * for, and blocks other tabs and a second march meanwhile. `leaveUnwatched` holds what is still to
 * do if the window closes during such a wait. Events from the army, queue, bag and player records
 * redraw the window.
 */
import { M_CAMP_FILL_HEROES } from '#city/camp/messages';
import { QueueManager } from '#city/queue/QueueManager';
import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { type Attempt, attemptFreely, tellToWait } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { pointAt, tutorial } from '#guide/tutorial/tutorial';
import { ArmyPanel } from '#hero/army/ArmyPanel';
import type { EmbattleTabBtn } from '#hero/info/EmbattleTabBtn';
import { BagManager } from '#items/bag/BagManager';
import { checkCityWallDefengHasOpen } from '#maincity/city/checkCityWallDefengHasOpen';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { DOUBLE_TAP } from '#ui/widget/dropStrayTaps';
import { TapGuard } from '#ui/widget/TapGuard';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CityWarManager } from '../cityWar/CityWarManager';
import { askToRecall } from '../march/recall';
import { MapConst } from '../tile/MapConst';
import { MapBattleTeamItemType, WALL_ARMY } from './armyRules';
import { describeTarget, talentAt, tipsAt } from './armyTexts';
import { MapEmbattleDistributeSoldierView, MapEmbattleItemView } from './armyViews';
import { Expedition } from './Expedition';
import type { MapEmbattleVo } from './MapEmbattleVo';
import { M_MAP_DEPLOY, M_SOLDIER_DISTRIBUTE } from './messages';
import { WarfareManager } from './WarfareManager';
import { mapArmies } from './worldArmies';

const FIRST_MARCH = 'WARFARE_ATTACK_MONSTER';
const TEXT_SWITCH_LOCKED = 13010;
const TEXT_SWITCH_AWAY = 45017;
const TEXT_TOO_FAST = 59040;
const TEXT_SWITCHED = 45016;
const TEXT_RECALL_FROM_CITY = 994023;
const SWITCH_PAUSE = 1000;
/** Moves the word on the expedition's button to the left, where the button also shows a cost. */
const COST_ROOM = -28;

const writeTime = (seconds: number) => TimeUtil.getTimeStrBySeconds5(seconds, true);
/**
 * Wider than the record's own `isMarching`, because trips to help an ally and seizures have states
 * of their own. These armies get the button for speeding up and a countdown.
 */
const isMarching = (army: MapEmbattleVo) =>
  army.isMarching || army.isCoDefenseGo || army.isCoDefensingBack || army.isSeizeGo;
/**
 * Armies that stay somewhere outside. They get the button for calling them back.
 */
const isStationed = (army: MapEmbattleVo) =>
  army.isCollecting ||
  army.isDefending ||
  army.isCoDefenseDone ||
  army.isCountryWar ||
  army.isRoyalBattle ||
  army.isCityWarDone ||
  army.isFieldBossWar;

/**
 * The armies of the world map. If the window is opened with a target, the player sends out an army. Otherwise he can
 * only change his armies.
 */
export class MapEmbattlePanel extends ArmyPanel {
  gTargetRow: Group;
  gTxtTarget: Label;
  gTxtTips: Label;
  gTxtTimeCaption: Label;
  gTxtTime: Label;
  gTxtDefence: Label;
  gBtnSwitch: SimpleButton;
  gBtnBack: SimpleButton;
  gBtnSpeed: SimpleButton;
  gGroupCost: Group;
  gImgCost: Image;
  gTxtCost: Label;
  /**
   * Null while the window serves just to change armies. The button for the expedition is hidden
   * then.
   */
  private expedition: Expedition | null = null;
  /** The last expedition that was sent to help an ally. */
  private helping: Expedition | null = null;
  /** The request whose answer the expedition waits for. */
  private step: Attempt<unknown> | null = null;
  /** Sends out the army for which `step` waits, if the player closes the window meanwhile. */
  private leaveUnwatched: () => void;
  /** The swap with the wall's army, while it is on its way. */
  private swap: Attempt<unknown> | null = null;
  /**
   * Set before the window closes after a march, because closing saves the army through `sendTeam`.
   * `showPanel` resets it.
   */
  private hasLeft = false;
  /** The march's seconds, from the server's last answer. */
  private marchTime = 0;
  private readonly swapGuard = new TapGuard(SWITCH_PAUSE);
  /**
   * Doesn't hold back a march by itself. It tells the second tap of a double tap from a new tap,
   * which deserves an answer.
   */
  private readonly marchGuard = new TapGuard(DOUBLE_TAP.time);

  constructor() {
    super(mapArmies, MapEmbattleItemView, MapEmbattleDistributeSoldierView, 'skins.mapEmbattlePanel');
    this.gSideButtons.addChild(this.gBtnSwitch);
    this.gFootRow.addChild(this.gBtnBack);
    this.gFootRow.addChild(this.gBtnSpeed);
    this.gBtnExpedition.addChildInBtn(this.gGroupCost);
    this.onTap(this.gBtnSwitch, this.onTouchSwitchHandler);
    this.onTap(this.gBtnBack, this.onTouchBackHandler);
    this.onTap(this.gBtnSpeed, this.onTouchSpeedHandler);
    this.onTap(this.gBtnExpedition, this.onTouchExpeditionHandler);
  }

  /**
   * Takes over the target and the war terms that were left with the two managers. If the open
   * window is shown again without a new target, it keeps the old one. After closing there is none
   * to keep, since `deActive` clears the expedition.
   */
  override showPanel(embattleId?: number, type: number = MapBattleTeamItemType.FIGHT): void {
    const armies = WarfareManager.getInstance();
    const wars = CityWarManager.getInstance();
    const target = armies.targetMapVo ?? this.expedition?.target;
    // The old chain has to stop before `expedition` is replaced. Its later steps read that field
    // and would otherwise go on with the new target.
    this.step?.giveUp();
    this.expedition = target ? new Expedition(target, type, wars.sendCityWarParam) : null;
    this.hasLeft = false;
    this.marchTime = 0;
    // Both are cleared once they are taken, so the next opening can't pick up a target or war
    // terms that were meant for this one.
    armies.targetMapVo = null;
    wars.sendCityWarParam = null;
    super.showPanel(embattleId);
    this.refreshExpeditionTips();
  }

  override active(): void {
    super.active();
    const armies = WarfareManager.getInstance();
    this.listen(EventName.MAP_SELECT_HERO_ITEM, this.onHeroItemSelectHandler);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.listen(EventName.CO_DEFENSE_GO_SUCCESS, () => {
      // The player may have opened the window for another army or target since then.
      if (this.helping !== this.expedition) return;
      // Must come before `close`, which would otherwise save an army that is already on its way.
      this.hasLeft = true;
      this.close();
    });
    this.listen(EventName.TARGET_QUEUE_TIME_UPDATE, ({ data }) => {
      // The answer may arrive after the player has changed to a tab whose army can't march. Its
      // label shows something else then and must not be overwritten.
      if (!this.mayMarch) return;
      this.marchTime = data.time;
      this.gTxtTime.text = writeTime(data.time);
    });
    this.listen(EventName.TALENT_ATTR_BY_TYPE, ({ data }) => {
      const target = this.expedition?.target;
      if (target && data.type === talentAt(target)) this.gTxtTips.htmlText = tipsAt(target, data.data);
    });
    this.listen(armies, EventName.UPDATE_EMBATTLE_LIST, this.onUpdateEmbattleListHandler);
    this.listen(armies, EventName.MAP_EMBATTLE_UPDATE, ({ data }) => this.onArmyUpdate(data.embattleId));
    // Queues of other things change too, so just the queue of the army on show redraws the time.
    this.listen(QueueManager.getInstance(), EventName.QUEUE_VO_UPDATE, ({ data }) => {
      if (data === this.army?.queueVo) this.updateTimeLabel();
    });
    // The price turns red or white with the player's orders and with the items in his bag, so both
    // sources have to refresh it.
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.POWER_UPDATE, this.updateCost);
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.updateCost);
    this.addGuide();
  }

  override deActive(): void {
    // Has to be read before `giveUp`, after which the step no longer waits and the march would be
    // lost.
    const isLeaving = this.step?.isWaiting;
    this.step?.giveUp();
    super.deActive();
    // The window has just saved the army, and the server carries out commands in their order.
    if (isLeaving) this.leaveUnwatched();
    // `leaveUnwatched` isn't harmed by this, since it keeps its own reference to the expedition
    // and the army's id.
    this.expedition = null;
    stopCountDown(this.gTxtTime);
  }

  /**
   * The army on the wall stays at home, so it has no target, time or march buttons.
   */
  protected override marches(armyId: number): boolean {
    return !MapConst.isCityDefendTeam(armyId);
  }

  /** While an army gets ready to leave, its tab stays open. With another army in its place, it couldn't leave. */
  protected override mayShow(tab: EmbattleTabBtn): boolean {
    if (this.step?.isWaiting) {
      tellToWait();
      return false;
    }
    // The wall's tab follows a rule of its own: it opens if the wall's defence is unlocked.
    return this.marches(tab.embattleId) ? super.mayShow(tab) : checkCityWallDefengHasOpen();
  }

  /**
   * False while the server swaps two armies. The window still shows the old heroes then, and saving these would undo
   * the swap.
   */
  protected override canHeroItemBeTouched(): boolean {
    return !this.swap?.isWaiting && super.canHeroItemBeTouched();
  }

  /**
   * Saves the army, unless it has just been sent out. It is saved already then, and the server refuses to save marching
   * armies.
   */
  protected override sendTeam(): void {
    if (!this.hasLeft) super.sendTeam();
  }

  /**
   * Places count from one and `gOpenIndex` from zero, so a tap on place 3 stores 2.
   */
  protected override touchItem({ place }: MapEmbattleItemView): void {
    this.gOpenIndex = place - 1;
    PopPanelManager.creatPanel('warMap.MapHeroSelectPanel')?.showPanel(this.gEmbattleId);
  }

  /**
   * The wall's army shows the text about defence in place of the target's row and the button for
   * swapping. `army` may be null, and the buttons for speed and recall stay hidden then.
   */
  protected override updateArmyState(): void {
    super.updateArmyState();
    const { army } = this;
    const isField = this.marches(this.gEmbattleId);
    this.gBtnSwitch.visible = isField;
    this.gTargetRow.visible = isField;
    this.gTxtDefence.visible = !isField;
    this.gBtnExpedition.visible = this.mayMarch;
    this.gBtnSpeed.visible = isField && !!army && isMarching(army);
    this.gBtnBack.visible = isField && !!army && isStationed(army);
    this.gTxtTarget.text = describeTarget(army, this.expedition?.target ?? null);
    this.updateTimeLabel();
    this.updateCost();
  }

  private get army(): MapEmbattleVo | null {
    return WarfareManager.getInstance().getEmbattleVoById(this.gEmbattleId);
  }

  /**
   * Needs a target, a field army and that this army is at home. The button, the time request and
   * the time answer all use this one test.
   */
  private get mayMarch(): boolean {
    return !!this.expedition && this.marches(this.gEmbattleId) && !mapArmies.isAway(this.gEmbattleId);
  }

  /**
   * Covers three cases. An army with a known end counts down to it, an army at home shows the time
   * to the target, and an army that is away without an end, such as one in a country war, shows no
   * time.
   */
  private updateTimeLabel(): void {
    const { army, gTxtTime, expedition } = this;
    const hasEnd = !!army && (isMarching(army) || army.isDefending || army.isCollecting);
    // Without this, the countdown of the army shown before could go on writing into the same
    // label.
    stopCountDown(gTxtTime);
    gTxtTime.visible = this.marches(this.gEmbattleId) && (hasEnd || !mapArmies.isAway(this.gEmbattleId));
    this.gTxtTimeCaption.visible = gTxtTime.visible;
    if (army && hasEnd) {
      // Gathering ends at a time in the army's own record, while marching and defending end with
      // its queue. A queue that can't be found gives 0.
      countDown(gTxtTime, army.isCollecting ? army.collectEndTime : (army.queueVo?.endTime ?? 0), writeTime);
      return;
    }
    // Shows the last known time, or zero after opening, until `TARGET_QUEUE_TIME_UPDATE` brings
    // the answer to the request below.
    gTxtTime.text = writeTime(this.marchTime);
    if (!expedition || !this.mayMarch) return;
    const { posX: targetX, posY: targetY } = expedition.target;
    this.appDispatcher(EventName.REQUEST_TARGET_QUEUE_TIME, { targetX, targetY });
  }

  /**
   * Without a price the word goes back to the middle of the button, because the offset is set to 0
   * again.
   */
  private updateCost(): void {
    const cost = this.expedition?.cost;
    this.gGroupCost.visible = !!cost;
    this.gBtnExpedition.setLabelXOffset(cost ? COST_ROOM : 0);
    if (!cost) return;
    this.gImgCost.source = cost.icon;
    this.gTxtCost.text = cost.amount;
    this.gTxtCost.textColor = cost.isAffordable ? ColorUtil.WHITE_NUM : ColorUtil.RED_NUM;
  }

  /**
   * A seizure shows no tips. Other targets are described with a talent value of 0 at first, and
   * `TALENT_ATTR_BY_TYPE` writes the text again with the real value.
   */
  private refreshExpeditionTips(): void {
    const target = this.expedition?.purpose === MapBattleTeamItemType.SEIZE ? null : this.expedition?.target;
    const tips = target ? tipsAt(target, 0) : '';
    this.gTxtTips.visible = !!tips;
    this.gTxtTips.htmlText = tips;
    if (target && talentAt(target)) this.appDispatcher(EventName.SEND_TALENT_ATTR_BY_TYPE, talentAt(target));
  }

  private onTouchExpeditionHandler(): void {
    // Asked before the test for a running request, so that the guard notices each tap, even one
    // that starts nothing.
    const isNewTap = this.marchGuard.pass();
    if (this.step?.isWaiting || this.swap?.isWaiting) {
      // The second tap of a double tap needs no answer, since the first one is being carried out.
      if (isNewTap) tellToWait();
      return;
    }
    const { expedition, gEmbattleId: armyId } = this;
    // For a window that closes during the first two waits. The checks still have to run, and a
    // truce is still asked about, but passing false leaves out the question about missing
    // soldiers. The id is fixed here because the window may show another army later.
    this.leaveUnwatched = () => expedition?.checkExpedition(armyId, false, () => expedition.sendExpeditionMsg(armyId));
    // If nothing is sent, no answer will come, so the chain has to go on at once instead of
    // waiting.
    const topUp = attemptFreely(() => mapArmies.topsUp(this.gEmbattleId) && this.autoAddHp());
    if (!topUp.isSent) this.saveSoldiersAndMarch();
    else this.step = topUp.until(M_CAMP_FILL_HEROES).done(() => this.saveSoldiersAndMarch());
  }

  /**
   * The distribution is saved before the checks. `shortHeroes` is read when `check` runs, so it
   * counts the soldiers after both the filling and the distribution.
   */
  private saveSoldiersAndMarch(): void {
    const share = attemptFreely(() => this.gShowDistributeSoldier && this.distribution.saveDistributeSoldier());
    const check = () =>
      this.expedition?.checkExpedition(this.gEmbattleId, this.shortHeroes.length > 0, () => this.march());
    if (!share.isSent) check();
    else this.step = share.until(M_SOLDIER_DISTRIBUTE).done(check);
  }

  private march(): void {
    const { expedition, gEmbattleId: armyId } = this;
    // A dialog may be answered after the window has closed, and `deActive` has cleared the
    // expedition by then.
    if (!expedition) return;
    // All questions have been answered by now, so a window that closes from here on leaves just
    // the request to send.
    this.leaveUnwatched = () => expedition.sendExpeditionMsg(armyId);
    // The army is saved first because the march request carries its id, not its heroes. Answers
    // about other armies use the same message, hence the test of the id.
    this.step = attemptFreely(() => this.updatePlaceSendCMD())
      .until(M_MAP_DEPLOY, ({ embattle }) => embattle.embattleId === armyId)
      .done(() => {
        // The server may refuse help for an ally, so the windows close only after its answer.
        this.hasLeft = expedition.purpose !== MapBattleTeamItemType.CO_DEFENSE;
        // Remembered for `CO_DEFENSE_GO_SUCCESS`, which closes the window if it still shows this
        // same expedition.
        if (!this.hasLeft) this.helping = expedition;
        else {
          PopPanelManager.closeDialogsOn(this);
          // The player may have opened something else by now, such as his bag.
          if (this.isOnTop) PopPanelManager.closeAll();
          else this.close();
        }
        // Uses the local copies, since closing the window has already cleared `this.expedition`.
        expedition.sendExpeditionMsg(armyId);
      });
  }

  /**
   * The guard is asked last, so a tap that is refused for the level or for an absent army doesn't
   * start the pause.
   */
  private onTouchSwitchHandler(): void {
    const armyId = this.gEmbattleId;
    const level = MainCityManager.getInstance().levelOf(MainCityMapId.MAINCITY);
    const needed = param(SystemItemType.WALL_DEFENG_OPEN_LEVEL);
    if (!level || level < needed) Message.say(TEXT_SWITCH_LOCKED);
    else if (mapArmies.isAway(armyId)) Message.say(TEXT_SWITCH_AWAY);
    else if (!this.swapGuard.pass()) Message.say(TEXT_TOO_FAST);
    else {
      const pair = { embattleId1: armyId, embattleId2: WALL_ARMY };
      // The swap changes two armies. This waits for the record of the field army, not for that of
      // the wall.
      this.swap = attemptFreely(EventName.MAP_DEPLOY_SWITCH, pair)
        .until(M_MAP_DEPLOY, ({ embattle }) => embattle.embattleId === armyId)
        .done(() => {
          Message.say(TEXT_SWITCHED);
          // The player hears of the swap even if he has closed the window, but there is nothing to
          // redraw then.
          if (!this.isPop) return;
          // Tabs can be changed during a swap, so this redraws the army that is on show now, which
          // needn't be `armyId`.
          this.showTeam(this.gEmbattleId);
          this.topUpIfWanted();
        });
    }
  }

  private onTouchBackHandler(): void {
    if (this.army) askToRecall(this.army, TEXT_RECALL_FROM_CITY);
  }

  private onTouchSpeedHandler(): void {
    // An id of 0 means that there is no queue to speed up, and nothing opens.
    const queueId = this.army?.queueId;
    if (queueId) this.appDispatcher(EventName.OPEN_SPEED_UP_PANEL, { queueId, speedUpType: QueueType.MARCH });
  }

  /** Does nothing in the steps of the tutorial in which the player fills up his troops himself. */
  protected override topUpIfWanted(): void {
    const isTaught = [6, 7].some((step) => tutorial.checkIsInGuide(FIRST_MARCH, step));
    if (!isTaught) super.topUpIfWanted();
  }

  /**
   * Runs on opening and again whenever the tutorial moves on. Steps 6, 7 and 8 follow the order of
   * a real march: choose heroes, fill up troops, set out. The last two call the normal handlers,
   * so the same checks apply.
   */
  private addGuide(): void {
    const oneKey = () => this.fillForGuide();
    pointAt(this.gBtnOneKey, [[FIRST_MARCH, 6]], oneKey);
    pointAt(this.gBtnAddHp, [[FIRST_MARCH, 7]], () => this.onAddHpHandler());
    pointAt(this.gBtnExpedition, [[FIRST_MARCH, 8]], () => this.onTouchExpeditionHandler());
    pointAt(this.gBtnOneKey, [['WALL_DEFECNCE', 5]], oneKey);
  }
}
