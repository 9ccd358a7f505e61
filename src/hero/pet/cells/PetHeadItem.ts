/*
 * Draws a pet as a framed head and reports taps on it. Setting `data` redraws the cell at once,
 * and `active` redraws it again, which can bring back the glow and the red dot that `deActive`
 * turned off. Subclasses change the team shown through `teamOf`, and can do without the dot
 * through `mayHaveDot`.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';
import { HeroUtil } from '../../own/HeroUtil';
import { PetManager } from '../PetManager';
import type { PetVo } from '../PetVo';
import type { PetStars } from './PetStars';

const WIDTH = 139;
const GLOW = 7011;
const FLY_UP = 7013;
export const DIMMED = 0x666666;

/** A pet in a frame of its quality, with its stars and its name. */
export class PetHeadItem extends BaseItemRenderer<PetVo | null> {
  static readonly PET_HEAD_CLICK_EVENT = 'PetHeadItemClickEvent';

  gGroupHead: Group;
  gImgBg: Image;
  gImgHead: Image;
  gImgBorder: Image;
  gImgStarBg: Image;
  gStars: PetStars;
  gTxtName: Label;
  gGroupEmbattle: Group;
  gTxtEmbattle: Label;
  gGroupFight: Group;
  gTxtFight: Label;
  gImgChosen: Image;
  private readonly dots = new RedTipsHelp();
  private readonly glow = new LoopingEffect(GLOW, (effect) => {
    effect.scale.set(0.92, 0.72);
    effect.showEffect(70, 75, this.gGroupHead);
  });
  private readonly flyUp = new LoopingEffect(FLY_UP, (effect) => {
    effect.scale.set(0.25, 0.4);
    effect.showEffect(56, 30, this.gGroupHead);
  });

  constructor() {
    super('skins.petHeadItem');
    this.onTap(this, this.onClick);
  }

  override get data(): PetVo | null {
    return this.gItemData ?? null;
  }

  /**
   * An unchanged record isn't filtered out: setting the same pet again redraws the cell, so its
   * changed values show.
   */
  override set data(pet: PetVo | null) {
    this.gItemData = pet;
    this.updateView();
  }

  get petVo(): PetVo | null {
    return this.data;
  }

  set isShowEmbattle(value: boolean) {
    this.gGroupEmbattle.visible = value;
  }

  set isShowFight(value: boolean) {
    this.gGroupFight.visible = value;
  }

  showHeroEffect(): void {
    this.glow.shown = true;
  }

  closeHeroEffect(): void {
    this.glow.shown = false;
  }

  showFlyUpEffect(): void {
    this.flyUp.shown = true;
  }

  closeFlyUpEffect(): void {
    this.flyUp.shown = false;
  }

  showTipIcon(count = 0): void {
    this.dots.showTipIcon(this, 117, 0, count);
  }

  hideTipIcon(): void {
    this.dots.hideTipIcon(this);
  }

  /**
   * Clearing `data` also redraws the cell as empty. The fight value is turned off here, so whoever
   * uses the cell next must turn it on again if it is wanted.
   */
  reset(): void {
    this.removeFromParent();
    this.data = null;
    this.isShowFight = false;
  }

  override active(): void {
    super.active();
    this.updateView();
    // A cell that may not have a dot needs neither listener, since both only check the dot.
    if (!this.mayHaveDot) return;
    this.listenPerFrame(EventName.PET_UPDATE_RED_TIPS, this.checkIsTipIcon);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.checkIsTipIcon);
  }

  /** Keeps the pet, unlike heads of heroes: a list sets the record of a cell before the cell returns to the stage. */
  override deActive(): void {
    super.deActive();
    this.closeHeroEffect();
    this.closeFlyUpEffect();
    this.hideTipIcon();
  }

  protected get mayHaveDot(): boolean {
    return true;
  }

  protected onClick(): void {
    if (this.data) this.appDispatcher(PetHeadItem.PET_HEAD_CLICK_EVENT, this.data);
  }

  protected updateView(): void {
    const pet = this.data;
    this.gGroupHead.visible = !!pet;
    this.gTxtName.htmlText = pet?.colorName ?? '';
    // Only the golden quality glows, and not before `gAlreadyShowed` is set; a later redraw, such
    // as the one in `active`, can then start the glow.
    this.glow.shown = !!this.gAlreadyShowed && pet?.quality === ColorType.GOLDEN;
    this.gTxtEmbattle.text = HeroUtil.getStatesTipsByEmbattleId(this.teamOf(pet));
    this.isShowEmbattle = this.gTxtEmbattle.text !== '';
    this.checkIsTipIcon();
    // The pictures and the fight value keep the last pet's content, as only the head group is
    // hidden. The fly-up effect is started from outside, so it must be ended here.
    if (!pet) {
      this.closeFlyUpEffect();
      return;
    }
    const { quality, star } = pet;
    this.gImgBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(quality));
    this.gImgHead.loadByURL(UrlManager.getPetModelPic(pet.headpic));
    this.gImgBorder.loadByURL(UrlManager.geHeroHeadWithStarQualityBorderUrl(quality));
    this.gImgStarBg.loadByURL(UrlManager.getHeroHeadStarBgUrl(quality));
    this.gImgStarBg.visible = star > 0;
    this.gStars.show(star);
    // Centres the row: five stars take 22 * 4 + 19 = 107 of 139, so they begin at 16, and a single
    // star begins at 60. The 22 and 19 must agree with the `pitch` and `starSize` of the row.
    this.gStars.x = (WIDTH - (22 * (star - 1) + 19)) / 2;
    this.gTxtFight.text = `${pet.fight}`;
  }

  protected teamOf(pet: PetVo | null): number {
    return pet?.emBattleId ?? 0;
  }

  private checkIsTipIcon(): void {
    const pets = PetManager.getInstance();
    const pet = this.mayHaveDot ? this.data : null;
    // The dot needs both answers: the pet is one to be marked, and its next star can be had now.
    if (pet && pets.checkNeedRedTipsBypetId(pet.sId) && pets.checkPetCanUpStar(pet.starConf)) this.showTipIcon();
    else this.hideTipIcon();
  }
}
