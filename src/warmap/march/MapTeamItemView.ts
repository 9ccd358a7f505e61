/*
 * Turns an army's record into one row with an icon, a state text, a progress bar and a button.
 * updateView must run first, since it stores the record that the time refresh and the tap handlers
 * read later. Taps on the row or its text are sent on as events, while the button offers a
 * speed-up to a moving army and a recall to one that stays.
 */
import { EventName } from '#core/bus/EventName';
import { FightState } from '#core/const/FightState';
import { MapType } from '#core/const/MapType';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { MapEmbattleVo } from '../army/MapEmbattleVo';
import { isOnTheRoad, offerSpeedUp, posLinkOf } from './marchRules';
import { askToRecall } from './recall';

const TEXT_SPEED_UP = 2104;
const TEXT_RECALL = 2107;
const TEXT_STATIONED = 59007;
const TEXT_LEAVE_CITY = 1000515;
/**
 * A state without an entry here is shown with TEXT_STATIONED.
 */
const STATE_TEXTS: Readonly<Record<number, number | undefined>> = {
  [FightState.GO_ATTACK]: 1000306,
  [FightState.GO_BACK]: 1000213,
  [FightState.COLLECTING]: 59057,
  [FightState.COUNTRY_WAR]: 994028,
  [FightState.ROYAL_BATTLE]: 32550,
  [FightState.FIELD_BOSS]: 30150,
  [FightState.CO_DEFENSE_GO]: 32222,
  [FightState.CO_DEFENSING_BACK]: 32223,
  [FightState.CO_DEFENSING_DONE]: 32222,
  [FightState.CITY_WAR_DONE]: 1000307,
  [FightState.SEIZE_GO]: 1000308,
};
const ICONS = { moving: 'warMap_json.warMap_stateIcon_2_png', staying: 'warMap_json.warMap_stateIcon_3_png' };
const STATE_Y = { aboveBar: 5, alone: 18 };

/**
 * The icon, the button's label and the button's action all use this test, so the label can't
 * promise something other than what the tap does.
 */
const isMoving = (army: MapEmbattleVo) => isOnTheRoad(army) || army.isSeizeGo;

/** The row of an army that has left the city: what it is doing, where, and the time left. */
export class MapTeamItemView extends BaseContainer {
  gImgState: Image;
  gTxtState: Label;
  gBar: ProgressBar;
  gTxtTime: Label;
  gBtnOperate: SimpleButton;
  battleVo: MapEmbattleVo;

  constructor() {
    super('skins.mapTeamItemView');
  }

  protected override configUI(): void {
    this.onTap(this, this.showArmy);
    this.onTap(this.gTxtState, this.showTarget);
    this.onTap(this.gBtnOperate, this.operate);
  }

  updateView(army: MapEmbattleVo): void {
    this.battleVo = army;
    this.visible = !army.isLeisure;
    // Clearing comes before the early return, so that a row hidden for an idle army keeps no old
    // time or progress.
    this.reset();
    if (army.isLeisure) return;
    const moves = isMoving(army);
    // An army that collects at a village is described as stationed, though it still gets the bar
    // like other collecting armies.
    const holdsVillage = army.isCollecting && army.type === MapType.VILLAGE;
    const state = (!holdsVillage && STATE_TEXTS[army.fightState]) || TEXT_STATIONED;
    this.gImgState.source = moves ? ICONS.moving : ICONS.staying;
    this.gBtnOperate.label = LanguageUtil.getLanguage(moves ? TEXT_SPEED_UP : TEXT_RECALL);
    this.gTxtState.htmlText = LanguageUtil.getLanguage(state) + posLinkOf(army.targetX, army.targetY);
    this.gBar.visible = moves || army.isCollecting;
    this.gTxtState.y = this.gBar.visible ? STATE_Y.aboveBar : STATE_Y.alone;
    // This must follow the setting of the bar's visibility, because refreshTime does nothing while
    // the bar is hidden.
    this.refreshTime();
  }

  /** Reads the time from the record each second, so that a speed-up shows at once. */
  refreshTime(): void {
    const { leftTime, totalTime } = this.battleVo;
    if (!this.gBar.visible || totalTime <= 0) return;
    this.gBar.maximum = totalTime;
    // The bar fills as time runs out: with a total of 600 and 150 left it stands at 450.
    this.gBar.value = totalTime - leftTime;
    this.gTxtTime.text = TimeUtil.getTimeStrBySeconds(leftTime);
  }

  reset(): void {
    this.gBar.value = 0;
    this.gTxtTime.text = '';
  }

  private showArmy(): void {
    const army = this.battleVo;
    if (isOnTheRoad(army)) this.appDispatcher(EventName.SHOW_MAP_MARCH_MENU_VIEW, army);
    else this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL, army.embattleId);
  }

  private showTarget(event: EngineTouchEvent): void {
    // The row listens for taps as well. Stopping the event here keeps the same tap from also
    // running showArmy.
    event.stopPropagation();
    this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos: { x: this.battleVo.targetX, y: this.battleVo.targetY } });
  }

  private operate(event: EngineTouchEvent): void {
    event.stopPropagation();
    if (isMoving(this.battleVo)) offerSpeedUp(this.battleVo);
    else askToRecall(this.battleVo, TEXT_LEAVE_CITY);
  }
}
