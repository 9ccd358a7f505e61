import { ProduceManager } from '#city/produce/ProduceManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { CAMP_BUILDING_ID_ARRAY, MainCityMapId as Id, ResBuildTypeIdList } from '#core/const/MainCityMapId';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL, TEXT_LEVEL_UNIT, TEXT_OK } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { WeakGuideId, WeakGuideManager } from '#guide/tutorial/WeakGuideManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Alert } from '#ui/alert/Alert';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { kindOf } from '../city/buildingIds';
import type { MainCityBuildLvVo } from '../city/MainCityBuildLvVo';
import { MainCityManager } from '../city/MainCityManager';
import { UpgradeType } from '../city/messages';
import { gainText } from './levelTexts';
import { MainCityUtil } from './MainCityUtil';
import { UpgradeLock } from './UpgradeLock';
import { UpgradeNeeds } from './UpgradeNeeds';

const TITLE = 43;
const WIDTH = 586;
/** Longer lines of a description are broken. */
const TEXT_WIDTH = 520;
/** The window's layout while there is a next level, and at the highest level. */
const RISING = { height: 928, currentX: 53 };
const TOP = { height: 510, currentX: 213 };
const EFFECT_HINT = 9004;
/**
 * The system parameter with a level of the main building. Above it, the window stays open after an upgrade for gold.
 */
const PARAM_STAYS_ABOVE = 276;
const TEXT_MUTE = 30008;
const TEXT_CONFIRM = 30026;
const TEXT_WITH_EXPERIENCE = 1000440;

/** The distance between the lines of a description. With fewer lines it is larger. */
const LINE_SPACINGS: readonly (readonly [kinds: readonly number[], spacing: number])[] = [
  [[Id.WALL], 32],
  [[...ResBuildTypeIdList, Id.MAINCITY, Id.ALTAR, Id.PRODUCE_TRAINING], 24],
  [CAMP_BUILDING_ID_ARRAY, 14],
];
const USUAL_SPACING = 8;

/**
 * The base of the upgrade windows. They show what the next level of a building brings and needs. The player upgrades it
 * in a queue, or at once for gold.
 */
export abstract class UpgradeWindow extends PopPanel {
  gGroupBuilding: Group;
  gGroupCurrent: Group;
  gImgSource_1: Image;
  gTxtLv_1: Label;
  gBgArrow: Image;
  gGroupNext: Group;
  gImgSource_2: Image;
  gTxtLv_2: Label;
  gTxtDesc: Label;
  gBgTopLv: Image;
  /** Everything that isn't shown at the highest level. */
  gGroupUpgrade: Group;
  gGroupReq: Group;
  gBgMoneyIcon: Image;
  gTxtCostMoney: Label;
  gTxtFree: Label;
  gTxtCostTime: Label;
  gBtnComplete: SimpleButton;
  gBtnStudy: SimpleButton;
  protected city: MainCityManager;
  protected buildId: number;
  /** The building's record; null while there is none. */
  protected gLvVo: MainCityBuildLvVo | null;
  private needs: UpgradeNeeds;
  private gWeakGuideEffect: Effect | null;

  constructor() {
    super('skins.buildDetailsView', Frame.DIALOG_RISING);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.city = MainCityManager.getInstance();
    this.buildId = 0;
    this.gLvVo = null;
    this.gWeakGuideEffect = null;
    this.needs = new UpgradeNeeds(this.gGroupReq);
    this.onTap(this.gBtnStudy, this.upgrade);
    this.onTap(this.gBtnComplete, this.finishNow);
  }

  /** Opens the window for the building that was set last. If it is open already, it changes to that building. */
  override open(): void {
    // An earlier jump may have ended in another window. Then the window to which it should have led back is still
    // stored.
    this.forgetWayBack();
    this.gLvVo = this.findBuilding();
    super.open();
    this.gGroupReq.scrollV = 0;
    this.refresh();
    if (this.isPop) this.onOpened();
  }

  override deActive(): void {
    super.deActive();
    this.forgetWayBack();
    this.removeHint();
    this.needs.clear();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.BUILDING_CHANGE, this.onBuildingChange);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.showPrice);
  }

  protected findBuilding(): MainCityBuildLvVo | null {
    return this.city.getBuildLvById(this.buildId);
  }

  protected onOpened(): void {
    if (!WeakGuideManager.getInstance().take(WeakGuideId.UPGRADE_BUILDING2)) return;
    this.removeHint();
    const effect = Effect.createEffect(EFFECT_HINT);
    effect.isFrameAnimation = true;
    effect.customScaleX = 1.4;
    effect.customScaleY = 1.1;
    effect.showEffect(100, 34, this.gBtnStudy);
    this.gWeakGuideEffect = effect;
  }

  protected onBuildingChange({ data }: LumEvent<MainCityBuildLvVo | undefined>): void {
    if (data?.buildID === this.buildId) this.refresh();
  }

  protected refresh(): void {
    const building = this.gLvVo;
    if (building?.queueID) {
      this.close();
      return;
    }
    const rises = !!building && this.canRise(building);
    const { height, currentX } = rises ? RISING : TOP;
    for (const part of [this.gBgArrow, this.gGroupNext, this.gGroupUpgrade]) part.visible = rises;
    this.gGroupBuilding.visible = !!building;
    this.gGroupCurrent.x = currentX;
    if (height !== this.gHeight) this.setSize(WIDTH, height);
    if (rises) this.needs.show(building);
    else this.needs.clear();
    if (!building) return;
    this.showLevels(building);
    this.describe(building);
    this.gTxtCostTime.text = TimeUtil.getTimeStrBySeconds7(building.needCostTime);
    this.showPrice();
  }

  protected canRise({ level, maxLv }: MainCityBuildLvVo): boolean {
    return level < maxLv;
  }

  protected describe(building: MainCityBuildLvVo): void {
    this.showEffect(building, MainCityUtil.getUpgradDesc(building.level, building.maxLv, building.buildID));
  }

  /** Shows what the building gives, and the experience that the main city gets for the next level. */
  protected showEffect({ buildID, level, maxLv }: MainCityBuildLvVo, effect: string): void {
    const gain = level < maxLv ? this.city.getAddExpInBuildLvlConfigByIdAndLv(buildID, level + 1) : 0;
    const kind = kindOf(buildID);
    this.gTxtDesc.lineSpacing = LINE_SPACINGS.find(([kinds]) => kinds.includes(kind))?.[1] ?? USUAL_SPACING;
    this.gTxtDesc.htmlText =
      gain > 0 ? LanguageUtil.getLanguage(TEXT_WITH_EXPERIENCE, effect) + gainText(gain) : effect;
    this.gTxtDesc.width = Number.NaN;
    if (this.gTxtDesc.textWidth > TEXT_WIDTH) this.gTxtDesc.width = TEXT_WIDTH;
  }

  protected get buildingName(): string {
    return this.city.getMainCityMapConfigVoById(this.buildId)?.name ?? '';
  }

  protected upgrade(): void {
    if (this.readyBuilding()) this.sendToQueue();
  }

  protected sendToQueue(): void {
    // The next level has another price, which the player hasn't seen yet.
    if (!UpgradeLock.getInstance().checkFor(this.buildId)) return;
    const upgrade = { id: this.buildId, type: UpgradeType.IN_QUEUE };
    this.closeIfSent(() => this.appDispatcher(EventName.SEND_MAINCITY_BUILD_UPLV, upgrade));
  }

  protected finishNow(): void {
    const building = this.readyBuilding();
    if (!building) return;
    const price = this.priceOf(building);
    if (!MoneyUtil.judgeMeetMoneyCount(MoneyType.GOLD_COIN_CONFIG, price)) return;
    if (!price || this.city.buildGoldUpgradeTodayNoTips) this.study(building);
    else this.confirm(building, price);
  }

  /**
   * Called when the server has carried out an upgrade for gold. The window may show another building by then, or be
   * closed.
   */
  protected onFinished(_buildId: number, _level: number): void {}

  /** Called when an upgrade for gold has been sent. */
  protected onFinishSent(): void {
    const { city } = this;
    const stays = city.getMainCityLv() > param(PARAM_STAYS_ABOVE);
    // The way back is read first, since closing the window forgets it.
    const back = city.buildQuickUpgradeData;
    if (!stays || back) this.close();
    if (stays && back) this.appDispatcher(EventName.OPEN_BUILD_UP_GRADE, { id: back.buildId, ismax: true });
  }

  /**
   * The building, if the player has everything for its next level. Otherwise he is told what is missing, and this
   * returns null.
   */
  private readyBuilding(): MainCityBuildLvVo | null {
    this.removeHint();
    const building = this.gLvVo;
    return building && this.canRise(building) && this.needs.check(building) ? building : null;
  }

  private confirm(building: MainCityBuildLvVo, price: number): void {
    const { getLanguage } = LanguageUtil;
    const { level } = building;
    const onYes = () => {
      if (!this.isPop) return;
      // While the player was being asked, an earlier upgrade may have been done. The next level has another price, so
      // he is asked again.
      if (this.gLvVo === building && building.level === level) this.study(building);
      else this.finishNow();
    };
    Alert.show({
      text: getLanguage(TEXT_CONFIRM, price),
      yes: getLanguage(TEXT_OK),
      onYes,
      no: getLanguage(TEXT_CANCEL),
      tick: getLanguage(TEXT_MUTE),
      onTick: () => {
        this.city.buildGoldUpgradeTodayNoTips = true;
      },
    });
  }

  private study({ buildID, level }: MainCityBuildLvVo): void {
    const lock = UpgradeLock.getInstance();
    if (!lock.check()) return;
    const { city } = this;
    // A second tap isn't ignored silently: the lock tells the player to wait.
    const open = lock.shut(buildID);
    const order = attempt(EventName.SEND_MAINCITY_BUILD_UPLV, { id: buildID, type: UpgradeType.AT_ONCE })
      .until(city, MainCityManager.MAINCITY_LEVEL_DATA, () => city.levelOf(buildID) > level)
      .done(() => {
        open();
        this.onFinished(buildID, level + 1);
      })
      .failed(open);
    if (order.isSent) this.onFinishSent();
  }

  private priceOf({ buildID, needCostTime }: MainCityBuildLvVo): number {
    const toPay = Math.max(0, needCostTime - this.city.getUpdagreBuildFreeSpeedTime(buildID));
    return ProduceManager.getInstance().getSpeedGoldCountByTime(toPay);
  }

  private showLevels({ buildID, level, maxLv }: MainCityBuildLvVo): void {
    const picture = UrlManager.getBuildUpIcon(this.city.getMainCityMapConfigVoById(buildID)?.upLvPic ?? 0);
    const caption = LanguageUtil.getLanguage(TEXT_LEVEL_UNIT) + this.buildingName;
    this.gImgSource_1.loadByURL(picture);
    this.gImgSource_2.loadByURL(picture);
    this.gTxtLv_1.text = level + caption;
    this.gTxtLv_2.text = level + 1 + caption;
    this.gBgTopLv.visible = level >= maxLv;
  }

  private showPrice(): void {
    const price = this.gLvVo ? this.priceOf(this.gLvVo) : 0;
    this.gBtnComplete.isFree = this.gTxtFree.visible = !price;
    this.gBgMoneyIcon.visible = price > 0;
    this.gTxtCostMoney.visible = price > 0;
    this.gTxtCostMoney.text = `${price}`;
    this.gTxtCostMoney.textColor = RoleManager.selfPlayerVo.goldCoin >= price ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }

  private forgetWayBack(): void {
    this.city.buildQuickUpgradeData = null;
    this.city.miilitaryRankGoTo = false;
  }

  private removeHint(): void {
    this.gWeakGuideEffect?.reset();
    this.gWeakGuideEffect = null;
  }
}
