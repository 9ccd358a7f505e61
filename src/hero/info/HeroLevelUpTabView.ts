/*
 * Shows what a hero's next level costs and brings, and sends the requests for it. `updateView`
 * chooses between the state for raising levels, the state that needs a star and the final state.
 * `levelUp` lets requests overlap, and `orders` remembers the unanswered ones so that `mayAsk` can
 * limit further taps. A change of the stored experience refreshes only the costs and the tutorial.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { type Attempt, attemptFreely, tellToWait } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { WeakGuideId, WeakGuideManager } from '#guide/tutorial/WeakGuideManager';
import { BagManager } from '#items/bag/BagManager';
import { PropConst } from '#items/prop/PropConst';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { StoreHeroExpManager } from '#maincity/level/StoreHeroExpManager';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { DragonArteryManager } from '../artery/DragonArteryManager';
import { STEPS_A_STAR } from '../config/growth';
import { HeroManager } from '../own/HeroManager';
import { LevelUpType } from '../own/messages';
import { HeroUpgradeQualityManager } from '../quality/HeroUpgradeQualityManager';
import { HeroBaseTabView } from './HeroBaseTabView';
import { PanelTabType } from './PanelTabType';
import { TEXT_IN_ARTERY } from './texts';

const TEXT_LEVEL = 44048;
const TEXT_NEEDS_STAR = 1000336;
const TEXT_ASK_STAR = 44217;
const TEXT_NO_EXP = 1000167;
/**
 * The order attack, defence, health is shared with `updateProertyTxt` and the numbering of the
 * labels from 0 to 2.
 */
const ATTRIBUTE_TEXTS = [1000420, 1000421, 1000378];
const EFFECT_HINT = 9003;
const SOUND_SUCCESS = 3007;
/**
 * The key under which the banner is shown and removed. Both need the same one.
 */
const BANNER = `onlyOne${SuccessEffectType.SHENG_JI}`;
/** The shortest time between two requests, in milliseconds. */
const PAUSE = 300;
/**
 * The position of the button for one level, without and with the button for ten next to it.
 */
const BUTTON_X = { alone: 219, beside: 363 };

const { getLanguage } = LanguageUtil;
const { GREEN_STR, RED_STR, WHITE_STR, DRAGON_ATERTY_LV_STR } = ColorUtil;

/** The page that raises a hero's level with stored experience. His star limits the level. */
export class HeroLevelUpTabView extends HeroBaseTabView {
  [row: `g${'Property' | 'Next' | 'Add'}Txt_${number}`]: Label;
  gLabLevel: Label;
  gNextGroup: Group;
  gGroupUpgrade: Group;
  gHeroExpIcon: Image;
  gCostTxt: Label;
  gBtnLvUp: SimpleButton;
  gBtnLvUpTen: SimpleButton;
  gLvTips: Label;
  gLvTips2: Label;
  gGroupUpStar: Group;
  gLabUpStarDesc: Label;
  gBtnUpStar: SimpleButton;
  gFullLvTxt: Label;
  gFullLvTxt1: Label;
  private gHint: LoopingEffect;
  private gGuard: TapGuard;
  /** The orders whose answers may still be on their way. */
  private orders: { readonly times: number; readonly request: Attempt<unknown> }[];

  constructor() {
    super('skins.heroLevelUpTabView');
  }

  protected override configUI(): void {
    SuccessEffect.preLoad(SuccessEffectType.SHENG_JI);
    this.gGuard = new TapGuard(PAUSE);
    this.orders = [];
    this.gHint = new LoopingEffect(EFFECT_HINT, (effect) => {
      effect.isFrameAnimation = true;
      effect.customScaleX = 1.1;
      effect.showEffect(100, 34, this.gBtnLvUp);
    });
    this.gHeroExpIcon.source = MoneyUtil.getMoneyIconUrlByTid(MoneyId.GENERALS_EXP);
    this.onTap(this.gBtnLvUp, () => this.levelUp(1));
    this.onTap(this.gBtnLvUpTen, () => this.levelUp(10));
    this.onTap(this.gBtnUpStar, this.onUpStarHandler);
    this.onTap(this.gHeroExpIcon, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: MoneyId.GENERALS_EXP, count: 1 }),
    );
  }

  override active(): void {
    super.active();
    this.listen(StoreHeroExpManager.getInstance(), StoreHeroExpManager.STORE_HERO_EXP_CHANGE, this.onExpChange);
    this.gHint.shown = WeakGuideManager.getInstance().take(WeakGuideId.HERO_UPGRADE_LEVEL);
    this.addGuide();
  }

  override deActive(): void {
    super.deActive();
    // The hint and the banner end with the page, so that neither remains when the player leaves
    // it.
    this.gHint.shown = false;
    SuccessEffect.clearByKey(BANNER);
  }

  override updateView(heroId = -1): void {
    // Only a call with an id removes the banner. The update that brings a new level comes without
    // one, and the banner for that success may go on playing.
    if (heroId !== -1) SuccessEffect.clearByKey(BANNER);
    super.updateView(heroId);
    const { level, star, quality } = this.gHeroVo;
    // The top is the limit at the highest star of the present quality, while `isCapped` uses the
    // present star. With limits of 60 and 40, a hero at level 40 is asked for a star. At 60 he
    // counts as full only if his quality can't be raised either.
    const isAtTop = level >= this.capAt(HeroManager.getInstance().getHeroStarMaxLvByQuality(quality));
    const isFull = isAtTop && !HeroUpgradeQualityManager.getInstance().checkHeroHasUpgradeQualityConfig(this.gHeroVo);
    const isCapped = isAtTop || level >= this.capAt(star);
    this.gFullLvTxt.visible = isFull;
    this.gFullLvTxt1.visible = isFull;
    this.gNextGroup.visible = !isFull;
    this.gGroupUpStar.visible = isCapped && !isFull;
    this.gGroupUpgrade.visible = !isCapped;
    // The star to which the next step belongs. If a star had 5 steps, 4 would give 1, and 5 would
    // give 2.
    this.gLabUpStarDesc.htmlText = getLanguage(TEXT_NEEDS_STAR, Math.ceil((star + 1) / STEPS_A_STAR));
    this.updateHeroExp();
    this.updateProertyTxt();
  }

  /** Asks for one level or for ten. If the experience isn't enough for ten, the server raises as many as it can. */
  levelUp(times = 1): void {
    if (this.isInArtery) {
      Message.say(TEXT_IN_ARTERY);
      return;
    }
    this.gHint.shown = false;
    // Missing experience is handled before the pause and the open orders, so the offer for more
    // appears even right after a request.
    if (!this.hasEnough) {
      this.offerExp();
      return;
    }
    // A tap within the pause is dropped without a message. The guard is passed only further below,
    // so a refused tap doesn't begin a new pause.
    if (!this.gGuard.isOpen) return;
    const hero = this.gHeroVo;
    if (!this.mayAsk(times)) {
      tellToWait();
      return;
    }
    this.gGuard.pass();
    // The level at the time of the request. An update that leaves it unchanged, such as one for
    // the lock, doesn't count as the answer.
    const { heroId, level } = hero;
    const type = times === 1 ? LevelUpType.ONE : LevelUpType.TEN;
    const request = attemptFreely(EventName.HERO_UPGRADE_LEVEL_SEND, { heroId, type })
      .until(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, () => hero.level > level)
      .done(() => this.celebrate(heroId));
    this.orders.push({ times, request });
  }

  /**
   * Whether the hero can still rise by so many levels after those that the server hasn't answered yet. The price of later
   * levels isn't known, so twice the present price has to be there for each.
   */
  private mayAsk(times: number): boolean {
    // Answered orders are dropped first, so that they no longer count.
    this.orders = this.orders.filter(({ request }) => request.isWaiting);
    const before = ArrayUtls.sum(this.orders, (order) => order.times);
    const levels = before + times;
    const { level, star } = this.gHeroVo;
    const canPay = StoreHeroExpManager.getInstance().getIsCanUpLv(2 * levels * this.need);
    // Without open orders the request may go, even for ten levels close to the limit. With one
    // level open and one more asked at a price of 100, 400 must be there, and a hero at level 12
    // needs a limit of at least 14.
    return !before || (canPay && level + levels <= this.capAt(star));
  }

  private get need(): number {
    // The experience still missing for the next level: 500 with 120 already gained leaves 380.
    return this.gHeroVo.maxExp - this.gHeroVo.exp;
  }

  private get hasEnough(): boolean {
    return StoreHeroExpManager.getInstance().getIsCanUpLv(this.need);
  }

  private get isInArtery(): boolean {
    return DragonArteryManager.getInstance().isHeroInDragonArtery(this.gHeroVo.heroId);
  }

  private capAt(star: number): number {
    // A star below 1 is treated as 1. Without a row in the table the limit is 1, so the page shows
    // the hero as capped.
    return HeroManager.getInstance().getStarConfig(this.gHeroVo.quality, Math.max(1, star))?.upgradeMaxLv ?? 1;
  }

  private updateHeroExp(): void {
    const { isInArtery, gBtnLvUp, gBtnLvUpTen } = this;
    const { level, star } = this.gHeroVo;
    const pool = StoreHeroExpManager.getInstance().storeHeroExp;
    this.gCostTxt.htmlText = `${HtmlUtil.color(pool, this.hasEnough ? GREEN_STR : RED_STR)}/${this.need}`;
    const cap = this.capAt(star);
    // The limit turns red once it is reached. In the artery, the level has its own colour, but the
    // limit keeps this one.
    const colour = level < cap ? GREEN_STR : RED_STR;
    const reached = HtmlUtil.color(level, isInArtery ? DRAGON_ATERTY_LV_STR : colour);
    this.gLabLevel.htmlText = getLanguage(TEXT_LEVEL) + reached + HtmlUtil.color(`/${cap}`, colour);

    const { mainCityLevel } = MainCityPanelManager.getInstance().mainCityInfoVo;
    // The level of the main city decides whether ten levels at once are offered. If not, the
    // single button takes the middle place and a tip appears, unless the hero is in the artery.
    const hasTen = mainCityLevel >= param(SystemItemType.HERO_LEVEL_UP_TEN);
    gBtnLvUp.enabled = !isInArtery;
    gBtnLvUpTen.enabled = !isInArtery;
    gBtnLvUpTen.visible = hasTen;
    gBtnLvUp.x = hasTen ? BUTTON_X.beside : BUTTON_X.alone;
    this.gLvTips.visible = !hasTen && !isInArtery;
    this.gLvTips2.visible = isInArtery;
  }

  private updateProertyTxt(): void {
    const { level, lvAttack, lvDefend, lvHp, heroConfigVo } = this.gHeroVo;
    const { atk = 0, def = 0, hpmax = 0 } = heroConfigVo ?? {};
    const bases = [atk, def, hpmax];
    [lvAttack, lvDefend, lvHp].forEach((growth, row) => {
      // The first level has the bare base value. A base of 100 with a growth of 12 gives 148 at
      // level 5, then 160 as the next value and 12 as the addition.
      const value = bases[row] + (level - 1) * growth;
      this[`gPropertyTxt_${row}`].htmlText = getLanguage(ATTRIBUTE_TEXTS[row], HtmlUtil.color(value, WHITE_STR));
      this[`gNextTxt_${row}`].text = `${value + growth}`;
      this[`gAddTxt_${row}`].text = `${growth}`;
    });
  }

  private onExpChange(): void {
    this.updateHeroExp();
    // The tutorial's step depends on whether the experience is enough, so it is checked again.
    this.addGuide();
  }

  private offerExp(): void {
    // Items in the bag that give experience are offered first. Only without them do the message
    // and the window for missing goods follow.
    if (BagManager.getInstance().checkExpItemEnoughInBag()) {
      const offer = { list: PropConst.expItemIdList, type: MoneyType.GENERALS_EXP_CONFIG };
      this.appDispatcher(EventName.OPEN_PROP_SHOP_USE_VIEW, offer);
      return;
    }
    Message.say(TEXT_NO_EXP);
    this.appDispatcher(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: MoneyId.GENERALS_EXP, needCount: this.need });
  }

  /** The player may have turned to another hero before the answer came. */
  private celebrate(heroId: number): void {
    // Nothing is shown if the page is closed or shows another hero.
    if (!this.gAlreadyShowed || heroId !== this.gHeroVo.heroId) return;
    SuccessEffect.showEffectOnlyOne(BANNER, SuccessEffectType.SHENG_JI, 320, 420, this);
    SoundUtil.playEffectSound(SOUND_SUCCESS);
  }

  private onUpStarHandler(): void {
    // The event carries the type of the tab, and `HeroInfoPanel` finds its position for the hero.
    const toStars = () => this.appDispatcher(EventName.SHOW_HERO_TABINDEX, PanelTabType.HERO_UPGRADESTAR);
    const question = getLanguage(TEXT_ASK_STAR, this.gHeroVo.colorName);
    AlertII.ask(question, toStars, this, NoAlertType.HERO_LEVEL_UP_TO_UPGRADE_STAR);
  }

  /** If the player can't pay for a level, the tutorial skips it. */
  private addGuide(): void {
    const [stage, step] = ['HERO_UPGRADE', 6] as const;
    if (!tutorial.checkIsInGuide(stage, step)) return;
    if (!this.hasEnough) {
      // Step 7 follows, in which `HeroInfoPanel` points at the button for closing. Otherwise the
      // tutorial would wait for a level that can't be paid for.
      tutorial.recordGuideData(stage, step + 1);
      return;
    }
    const { gBtnLvUp: view } = this;
    tutorial.pointAt({ stage, step, view, tap: () => this.levelUp(1) });
  }
}
