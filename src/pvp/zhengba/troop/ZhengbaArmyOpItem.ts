/*
 * Surrounds an army's portrait with a lock, a sign for adding heroes and a menu. The portrait owns
 * the army's number and finds its record; its `UI_UPDATE` leads to `updateUI` here, which decides
 * what is visible. Between these events a timer runs `updateCd` for the text and the ring, which
 * also change as time goes by. The menu's actions take the army from the portrait when they are
 * tapped.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { StateNameType, ZhengbaArmyOpType } from '../data/constants';
import type { ZhengbaArmyInfoVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';
import { sendArmy } from './sendArmy';
import { ZhengbaArmyHeadItem } from './ZhengbaArmyHeadItem';
import { ZhengbaTroopUnitManager } from './ZhengbaTroopUnitManager';

/** The text for the locked second army. The texts for the others follow it. */
const TEXT_SECOND_LOCKED = 993003;
const MENU_HEIGHT = { withRecall: 192, without: 133 };

/**
 * 0 if no capital is found for the player's camp.
 */
const capitalId = () =>
  ZhengbaManager.getInstance().getCapitalCity(ZhengbaSeasonManager.getInstance().camp)?.cityId ?? 0;

/** An army on the HUD. It shows what the army does, and has a menu to open, find or recall it. */
export class ZhengbaArmyOpItem extends BaseContainer {
  gGroupArmy: Group;
  gGroupLock: Group;
  gGroupAdd: Group;
  gGroupOpButton: Group;
  gImgBtnsBg: Image;
  gBtnLookup: DisplayObject;
  gBtnPosition: DisplayObject;
  gBtnRecall: DisplayObject;
  private portrait: ZhengbaArmyHeadItem;

  constructor() {
    super('skins.zhengbaArmyOpItem');
  }

  protected override configUI(): void {
    this.touchArea = false;
    this.portrait = this.gGroupArmy.addChild(new ZhengbaArmyHeadItem());
    this.portrait.addEventListener(ZhengbaArmyHeadItem.UI_UPDATE, this.updateUI, this);
    this.onTap(this.portrait, () => (this.gGroupOpButton.visible = !this.gGroupOpButton.visible));
    // Army 2 gives 993003 and army 3 gives 993004.
    this.onTap(this.gGroupLock, () => Message.say(TEXT_SECOND_LOCKED + this.portrait.armyNumber - 2));
    this.onTap(this.gGroupAdd, this.openFormation);
    this.onTap(this.gBtnLookup, this.openFormation);
    this.onTap(this.gBtnPosition, this.findArmy);
    this.onTap(this.gBtnRecall, () => sendArmy(this.portrait.armyInfo, capitalId()));
  }

  override active(): void {
    // Listens on the whole stage, so that a tap anywhere else can close the menu.
    if (this.stage) this.listen(this.stage, EngineTouchEvent.TOUCH_TAP, this.onAnyTap);
    // `deActive` has to remove it with the same object and method, or the text would be updated
    // while the item isn't in use.
    Timer.add(1, 0, this, this.updateCd);
    this.portrait.updateUI();
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.updateCd);
    this.gGroupOpButton.visible = false;
  }

  get isHasHero(): boolean {
    return this.portrait.isHasHero;
  }

  setArmyNumber(armyNumber: number): void {
    this.portrait.setArmyNumber(armyNumber);
    // The portrait sends `UI_UPDATE` only on the contest's map. Elsewhere this call is what brings
    // the lock and the menu up to date.
    this.updateUI();
  }

  updateUI(): void {
    const { armyInfo: army, isHasArmy, isHasHero } = this.portrait;
    // A marching army counts by where it is going, a resting one by where it stands. If that is
    // the capital, there is nothing to recall, so the button goes and the menu's background
    // shrinks from 192 to 133.
    const isHomeward = (army?.isMarching ? army.destination : army?.cityId) === capitalId();
    // Exactly one of the three groups is visible: locked, unlocked with heroes, or unlocked
    // without.
    this.gGroupLock.visible = !isHasArmy;
    this.gGroupArmy.visible = isHasArmy && isHasHero;
    this.gGroupAdd.visible = isHasArmy && !isHasHero;
    this.gBtnRecall.visible = !isHomeward;
    this.gImgBtnsBg.height = isHomeward ? MENU_HEIGHT.without : MENU_HEIGHT.withRecall;
    this.updateCd();
  }

  updateCd(): void {
    const { portrait } = this;
    const army = portrait.armyInfo;
    if (!army || !portrait.isHasHero) return;
    portrait.setDesc(this.getCdTimeStr(this.calcCDTime(army)));
    // When an army loses or gets troops, only the heroes' records change and not the army's. So the portrait is updated
    // here.
    portrait.updateTroops();
  }

  /** The seconds for which the army has been collecting. */
  calcCDTime({ actionState, granaryStartTime, granaryEndTime }: ZhengbaArmyInfoVo): number {
    if (actionState !== ZhengbaArmyOpType.COLLET) return 0;
    // The time stops at the end of the collecting and never falls below 0. From 100 to 160, a
    // clock at 130 gives 30, one at 200 gives 60 and one at 90 gives 0.
    return Math.max(0, Math.min(GameManager.getInstance().clientTime, granaryEndTime) - granaryStartTime);
  }

  /**
   * The march is checked before the config's `nameType`, so a marching army shows its two cities
   * whatever its state is called. Otherwise `nameType` chooses between the city's name, the time
   * in `seconds` and the state's own name. A state without a config is shown by its number.
   */
  getCdTimeStr(seconds: number): string {
    const map = ZhengbaManager.getInstance();
    const army = this.portrait.armyInfo;
    if (!army || !this.isHasHero) return '';
    const state = map.getArmyStateCfg(army.actionState);
    // A city without a name is shown by its id, so that the text isn't empty.
    const nameOf = (cityId: number) => map.getCityCfgNameById(cityId) || String(cityId);
    if (!state) return `state:${army.actionState}`;
    if (army.isMarching) return `${nameOf(army.moveInfo.curCity)}→${nameOf(army.moveInfo.nextCity)}`;
    if (state.nameType === StateNameType.CITY) return nameOf(army.cityId);
    return state.nameType === StateNameType.TIME ? TimeUtil.getTimeStrBySeconds7(seconds) : state.name;
  }

  private onAnyTap({ target }: EngineTouchEvent): void {
    // The portrait counts as inside because its own tap toggles the menu. That tap reaches the
    // stage too, and would close the menu it has just opened.
    const isInside = [this.portrait, this.gGroupOpButton].some((part) => part.contains(target as DisplayObject));
    if (!isInside) this.gGroupOpButton.visible = false;
  }

  private openFormation(): void {
    this.gGroupOpButton.visible = false;
    this.appDispatcher(EventName.OPEN_ZHENGBA_EMBATTLE_PANEL, { embattleId: this.portrait.armyNumber });
  }

  private findArmy(): void {
    const army = this.portrait.armyInfo;
    this.gGroupOpButton.visible = false;
    // The menu is closed by now, even if there is no army to find.
    if (!army) return;
    const { x, y } = ZhengbaTroopUnitManager.getInstance().getArmyPoint(army);
    MainCitySceneController.getInstance().cameraMoveTo(x, y);
  }
}
