/*
 * Draws a cell of the step grid, either open or locked. The step's main city limit decides which:
 * an open cell shows the portrait, camp and material count, a locked one shows a helmet and the
 * reason. Drawing waits until the cell has data and is on show, so both drawRow() and active()
 * lead to updateView(). The golden effect and the blinking upgrade mark run only while the cell is
 * active, and deActive() ends both.
 */
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { paintName } from '#ui/item/paintName';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';
import { campIconOf } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';
import type { HeroUpgradeQualityConfigVo } from './HeroUpgradeQualityConfigVo';
import { HeroUpgradeQualityManager } from './HeroUpgradeQualityManager';

const TEXT_COMING_SOON = 14046;
const TEXT_LOCKED = 1000425;
const GOLDEN_EFFECT = 7102001;
const BAR_WIDTH = 119;
const BLINK_TIME = 1000;

/** A step in the grid: the hero with his next quality, and how many of the materials the player has. */
export class HeroUpgradeQualitySelectHeroHead extends BaseItemRenderer<HeroUpgradeQualityConfigVo> {
  gImgBg: Image;
  gImgBorder: Image;
  gImgSelected: Image;
  gImgCanUpgrade: Image;
  gTxtName: Label;
  gGroupOpen: Group;
  gImgHead: Image;
  gImgCamp: Image;
  gImgBar: Image;
  gTxtCount: Label;
  gGroupLocked: Group;
  gImgHelmet: Image;
  gTxtLimit: Label;
  private gGolden: LoopingEffect;
  private gRedTips?: RedTipsHelp;

  constructor() {
    super('skins.heroUpgradeQualitySelectHeroHead');
  }

  protected override configUI(): void {
    this.touchEnabled = true;
    // The cell takes touches as a whole, so that its pictures and labels don't become targets
    // themselves.
    this.touchChildren = false;
    // The child index is worked out when the effect is shown, which puts it directly above the
    // border.
    this.gGolden = new LoopingEffect(GOLDEN_EFFECT, (effect) =>
      effect.showEffect(78, 80, this, this.getChildIndex(this.gImgBorder) + 1),
    );
  }

  protected override drawRow(): void {
    this.updateView();
  }

  override get selected(): boolean {
    return this.gImgSelected.visible;
  }

  override set selected(value: boolean) {
    this.gImgSelected.visible = value;
  }

  /**
   * Data may arrive before the cell is on show, and updateView() skips it then. This call makes up
   * for that.
   */
  override active(): void {
    super.active();
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    this.gGolden.shown = false;
    this.showMark(false);
  }

  private updateView(): void {
    const step = this.gItemData;
    if (!step || !this.gAlreadyShowed) return;
    const { heroId, quality, isComingSoon } = step;
    // Null stands for a locked step. The name then becomes ??? and the open group and the camp are
    // hidden.
    const hero = step.isReachMainCityLimit ? HeroManager.getInstance().getHeroConfigData(heroId) : null;
    this.gImgBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(quality));
    this.gImgBorder.loadByURL(UrlManager.getNewHeroHeadQualityBorderUrl(quality));
    this.gTxtName.text = hero?.name ?? '???';
    paintName(this.gTxtName, quality);
    this.gGroupOpen.visible = hero !== null;
    this.gImgCamp.visible = hero !== null;
    this.gGroupLocked.visible = !hero;
    this.gGolden.shown = quality === ColorType.GOLDEN;
    // This runs on every redraw, also for a reused cell, so a mark left by the previous step is
    // taken away here.
    this.showMark(HeroUpgradeQualityManager.getInstance().checkHeroCanUpgradeQuality(step));
    if (hero) {
      const { satisfiedMaterialCount: have, needMaterialCount: need } = step;
      this.gImgHead.loadByURL(UrlManager.getHeroHeadIconUrl(heroId));
      this.gImgCamp.source = campIconOf(hero.belongCamp);
      this.gTxtCount.text = `${have}/${need}`;
      // With nothing collected the bar is hidden rather than drawn with a width of 0.
      this.gImgBar.visible = have > 0;
      // With 2 of 4 materials the bar is 0.5 × 119 = 59.5 wide.
      this.gImgBar.width = (have / need) * BAR_WIDTH;
    } else {
      // The helmet picture depends on the quality alone, so a locked cell doesn't reveal its hero.
      this.gImgHelmet.source = `heroUpgradeQuality_json.helmet_${quality}_png`;
      this.gTxtLimit.text = LanguageUtil.getLanguage(
        isComingSoon ? TEXT_COMING_SOON : TEXT_LOCKED,
        step.limitMainCityLv,
      );
    }
  }

  private showMark(shown: boolean): void {
    const mark = this.gImgCanUpgrade;
    // A redraw that changes nothing stops here, otherwise each update would start the blinking
    // from the beginning.
    if (mark.visible === shown) return;
    mark.visible = shown;
    // The blinking may have stopped at any alpha, so the mark starts again fully opaque.
    mark.alpha = 1;
    stopTweens(mark);
    // The old red tip is disposed of before its field is overwritten, since this field is the
    // cell's only hold on it.
    this.gRedTips?.dispose();
    this.gRedTips = shown ? RedTipsHelp.getSelf() : undefined;
    this.gRedTips?.showTipIcon(this, 128, 2);
    // One blink takes two seconds: one to fade out and one to fade in.
    if (shown) tween(mark, { loop: true }).to({ alpha: 0 }, BLINK_TIME).to({ alpha: 1 }, BLINK_TIME);
  }
}
