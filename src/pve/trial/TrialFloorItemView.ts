/*
 * Draws one floor of the trial as a list row, placed left or right by whether its number is odd or
 * even. drawRow compares the number with trialVo.curFloorId: a lower floor is passed, the equal
 * one is lit and may speak, a higher one is locked. The looping effect depends on the lit image
 * and on the row being shown, so drawRow, active and deActive each end in updateEffect.
 */
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { heroRows } from '#hero/config/heroRows';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { HeroTrialManager } from './HeroTrialManager';
import type { TrialFloorBaseVo } from './records';

export const TRIAL_FLOOR_HEIGHT = 219;
const TEXT_FIGHT = 58013;
const EFFECT_FIGHT = 2001;
/** The floors alternate between left and right. The guard's speech bubble is on the free side. */
const SIDES = {
  left: { floor: 14, talk: 262, stairs: 'trial_json.trial_stairsLeft_png' },
  right: { floor: 330, talk: 60, stairs: 'trial_json.trial_stairsRight_png' },
};
const TINTS = { passed: 0x70707c, other: 0xffffff };

export class TrialFloorItemView extends BaseItemRenderer<TrialFloorBaseVo> {
  gImgStairs: Image;
  gGroupFloor: Group;
  gImgLight: Image;
  gBodyImg: Image;
  gFightTxt: Label;
  gFloorTxt: ImageFront;
  gImgPassed: Image;
  gLockIcon: Image;
  gGroupTalk: Group;
  gLblTalk: Label;
  private gEffect: LoopingEffect;

  constructor() {
    super('skins.heroTrialItemView');
  }

  protected override configUI(): void {
    this.gEffect = new LoopingEffect(EFFECT_FIGHT, (effect) => effect.showEffect(232, 128, this.gGroupFloor));
  }

  protected override drawRow(floor: TrialFloorBaseVo): void {
    const { floorId, fight } = floor;
    const manager = HeroTrialManager.getInstance();
    // Without a trialVo this is 0, so floors numbered from 1 up are drawn as locked.
    const current = manager.trialVo?.curFloorId ?? 0;
    const { hero_id = 0, write = [] } = manager.getFloorHeroCfg(floorId) ?? {};
    // 1 % 2 is 1, so floor 1 stands on the left; 70 % 2 is 0, so floor 70 stands on the right.
    const side = floorId % 2 ? SIDES.left : SIDES.right;
    this.gImgStairs.source = side.stairs;
    this.gImgStairs.visible = floorId !== manager.trialVo?.maxFloorId;
    this.gGroupFloor.x = side.floor;
    this.gGroupTalk.x = side.talk;
    // Without a row or a headpic, the hero's own id names the picture.
    this.gBodyImg.loadByURL(UrlManager.getHeroTransParentImageUrl(heroRows.table.get(hero_id)?.headpic ?? hero_id));
    this.gBodyImg.tint = floorId < current ? TINTS.passed : TINTS.other;
    this.gFightTxt.htmlText = LanguageUtil.getLanguage(TEXT_FIGHT, MoneyUtil.formatMoney(fight), '#d6cead');
    this.gFloorTxt.setText(floorId, 'fight50', -4);
    this.gImgPassed.visible = floorId < current;
    this.gImgLight.visible = floorId === current;
    this.gLockIcon.visible = floorId > current;
    this.gGroupTalk.visible = floorId === current && write.length > 0;
    // Math.random() stays below 1, so with 3 entries the index is 0, 1 or 2. A redraw may pick
    // another entry.
    if (this.gGroupTalk.visible)
      this.gLblTalk.htmlText = manager.getFloorTalkDesc(write[Math.floor(Math.random() * write.length)]);
    this.updateEffect();
  }

  override active(): void {
    super.active();
    this.updateEffect();
  }

  override deActive(): void {
    super.deActive();
    this.updateEffect();
  }

  private updateEffect(): void {
    // The light's visibility doubles as the mark of the current floor, so drawRow must set it
    // before calling this.
    this.gEffect.shown = !!this.gAlreadyShowed && this.gImgLight.visible;
  }
}
