/*
 * Draws one floor of the conquer map: the forts on their roads, the boss with its stars and the
 * countdown to new first passes. `ConquerManager.floor` says which floor is shown. The arrows
 * change it through `setData`, and `updateView` redraws the whole window from the manager, as it
 * also does on opening and on `UPDATE_CONQUER_PANEL_VIEW`. Forts handle their own taps, whereas a
 * tap on the boss goes to `attackBoss`.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { Message } from '#ui/message/Message';
import { countDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroTrialManager } from '../trial/HeroTrialManager';
import { ConquerItemView, FIGHT_EFFECT } from './ConquerItemView';
import { ConquerManager } from './ConquerManager';
import { TEXT_LOCKED, TEXT_NO_FIRST_PASSES } from './texts';

const TEXT_RENEWS_IN = 33349;
const TEXT_UNLIMITED = 994640;
const TEXT_DIFFICULTY = 994641;
const TEXT_FIRST_PASSES = 994642;
/**
 * Counts above this are shown as the text for no limit. Exactly 100000 still appears as a number.
 */
const UNLIMITED_ABOVE = 100000;
const HELP = 1039;
const COUNTDOWN_STYLE = 5;
/**
 * The height between neighbouring stages on a road.
 */
const STEP = 140;
/** The places of the lowest stage of each road. */
const FEET = [
  { x: 90, y: 750 },
  { x: 263, y: 820 },
  { x: 433, y: 750 },
];

const { getLanguage } = LanguageUtil;
const manager = () => ConquerManager.getInstance();
const line = (textId: number, value: string | number) =>
  getLanguage(textId, HtmlUtil.color(`${value}`, ColorUtil.GREEN_STR));

export class ConquerMainPanelView extends PopPanel {
  gImgBg: Image;
  gBodyImg: Image;
  gTxtDiscount: ImageFront;
  gTxtDiffcult: Label;
  gTxtFirstPass: Label;
  gTxtCoolTime: Label;
  gGroupArea: Group;
  gImgLock: Image;
  gGroupStar: Group;
  gGroupStages: Group;
  gGroupLeft: Group;
  gGroupRight: Group;
  gBtnNext: SimpleButton;
  gBtnPassCondition: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnSoulWeaponBag: SimpleButton;
  gBtnAwardBrowse: SimpleButton;
  gBtnDesc: SimpleButton;
  /**
   * Forts are reused from floor to floor. The index is the stage's place in `getCurrentList`, not
   * its number on the road.
   */
  private readonly gItems: ConquerItemView[] = [];
  private readonly gBlades = new LoopingEffect(FIGHT_EFFECT, (effect) => effect.showEffect(100, 220, this.gGroupArea));

  constructor() {
    super('skins.conquerPanelSkin', Frame.MAIN_RISING);
    this.setImgTitle(400);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getConquerMainBg());
    this.onTap(this.gGroupArea, this.attackBoss);
    this.onTap(this.gGroupLeft, () => this.setData(manager().floor - 1));
    for (const up of [this.gGroupRight, this.gBtnNext]) this.onTap(up, () => this.setData(manager().floor + 1));
    this.onTap(this.gBtnPassCondition, () => this.appDispatcher(EventName.OPEN_PASS_CONDITION_PANEL));
    this.onTap(this.gBtnShop, () => PopPanelManager.creatPanel('ConquerShopPanel', true));
    this.onTap(this.gBtnSoulWeaponBag, () => PopPanelManager.creatPanel('ConquerBagPanel', true));
    this.onTap(this.gBtnAwardBrowse, () => PopPanelManager.creatPanel('ConquerFloorAwardPanel', true));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  /**
   * Doesn't check the floor's range. The arrows that call it are hidden where there's no floor to
   * go to.
   */
  setData(floor = 1): void {
    manager().floor = floor;
    this.updateView();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CONQUER_PANEL_VIEW, this.updateView);
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // `showBoss` decides anew about the effect when the window opens again.
    this.gBlades.shown = false;
  }

  private updateView(): void {
    const { floor, difficulty, leftFirstPassCount: left } = manager();
    this.gTxtDiscount.setText(floor, 'dailyWelfare');
    this.gTxtDiffcult.htmlText = line(TEXT_DIFFICULTY, `Lv.${difficulty}`);
    this.gTxtFirstPass.htmlText = line(TEXT_FIRST_PASSES, left > UNLIMITED_ABOVE ? getLanguage(TEXT_UNLIMITED) : left);
    this.gGroupLeft.visible = floor > 1;
    // Both ways up depend on the same rule: a higher floor exists and this floor's boss has been
    // beaten.
    this.gGroupRight.visible = this.gBtnNext.visible = manager().hasNextFloor(floor);
    this.showStages(floor);
    this.showBoss(floor);
    this.updateTimer();
  }

  private showStages(floor: number): void {
    const stages = manager().getCurrentList(floor);
    // `splice` cuts off and returns the forts from this index on: with 9 forts and 6 stages, the
    // last 3 are removed. With fewer forts than stages it removes nothing, and the loop below adds
    // the rest.
    for (const surplus of this.gItems.splice(stages.length)) surplus.removeFromParent();
    stages.forEach((stage, at) => {
      this.gItems[at] ??= this.gGroupStages.addChild(new ConquerItemView());
      // Roads count from 1, so `road` must be 1 to 3 to have a place here.
      const { x, y } = FEET[stage.road - 1];
      // Higher stages stand further up, where y is smaller. Stage 3 of road 2 is at x 263 and y
      // 820 - 140 * 2 = 540.
      this.gItems[at].position.set(x, y - STEP * (stage.sort - 1));
      this.gItems[at].setData(stage);
    });
  }

  private showBoss(floor: number): void {
    // The boss's picture is that of the trial hero of the same floor. If there's no such hero, the
    // picture is hidden and nothing is loaded.
    const heroId = HeroTrialManager.getInstance().getFloorHeroCfg(floor)?.hero_id;
    const isOpen = manager().isUnLockBoss(floor);
    const { passStar } = manager().getCurrentBossPassVoDic(floor);
    this.gBodyImg.visible = !!heroId;
    if (heroId) this.gBodyImg.loadByURL(UrlManager.getHeroTransParentImageUrl(heroId));
    this.gImgLock.visible = !isOpen;
    this.gGroupStar.visible = isOpen;
    this.gGroupStar.children.forEach((star, at) => {
      // One star for each passed difficulty: with `passStar` 2, the stars at 0 and 1 show.
      star.visible = at < passStar;
    });
    // The blades invite to a first victory, so they stop once any difficulty has been beaten, even
    // if harder ones remain.
    this.gBlades.shown = isOpen && !manager().isPassCurrentBoss(floor) && manager().leftFirstPassCount !== 0;
  }

  private updateTimer(): void {
    // The manager gives the seconds left, but `countDown` takes the moment of the end. Adding the
    // server's time turns one into the other.
    const end = GameManager.getInstance().serverSec + manager().getCurrentLeftTime();
    const write = (left: number) => line(TEXT_RENEWS_IN, TimeUtil.getTimeStrBySecond(left, COUNTDOWN_STYLE));
    // When the time is up, the method calls itself and counts towards the following midnight.
    countDown(this.gTxtCoolTime, end, write, () => this.updateTimer());
  }

  private attackBoss(): void {
    const { floor, leftFirstPassCount } = manager();
    const levels = manager().getCurrentbossList(floor);
    // The first difficulty not yet passed, or the last one if all are. A floor without bosses
    // leaves this `undefined`, and the tap then opens no battle.
    const next = levels.find(({ isPass }) => !isPass) ?? levels[levels.length - 1];
    // The order matters: a locked boss is reported before used-up passes, and while soul weapons
    // are waiting to be chosen, the tap leads to that choice instead of a battle.
    if (!manager().isUnLockBoss(floor)) Message.say(TEXT_LOCKED);
    else if (!leftFirstPassCount) Message.say(TEXT_NO_FIRST_PASSES);
    else if (manager().getIsCanSelectSoulWeapon(floor)) this.appDispatcher(EventName.OPEN_SELECT_SOUL_WEAPON_PANEL);
    else if (next) this.appDispatcher(EventName.OPEN_CONQUER_BATTLE_VIEW, next.id);
  }
}
