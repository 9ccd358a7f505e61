/*
 * Runs a looping carousel of skills and hands the chosen one to the quality manager. Five items
 * stay at fixed places; a turn slides them by one place, then settle() gives them new skills and
 * puts them back, so the ring seems endless. Buttons and drags both end in turn(), which ignores
 * calls during a slide or a drag. On confirmation the window closes, a copy of the icon flies to
 * the landing object, and the skill is stored only when it arrives.
 */
import { LayerManager } from '#core/app/LayerManager';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { copyPictures } from '#ui/motion/copyPictures';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroManager } from '../own/HeroManager';
import type { HeroUpgradeQualityConfigVo } from './HeroUpgradeQualityConfigVo';
import { HeroUpgradeQualityManager } from './HeroUpgradeQualityManager';
import { HeroUpgradeQualitySkillSelectItem } from './HeroUpgradeQualitySkillSelectItem';

export const FLIGHT_EFFECT = 1513;
const HALO_EFFECT = 4118;
const TITLE = 227;
/**
 * The resting point of the middle item, and also the start of the flight.
 */
const MIDDLE = { x: 294, y: 250 };
/**
 * The distance between neighbouring skills. A drag is divided by it to get a shift in places.
 */
const PITCH = 196;
/** The three visible places, and one beyond each edge. */
const PLACES = [-2, -1, 0, 1, 2];
/** How much larger the skill in the middle is. */
const SWELL = 0.4;
/** The carousel turns if a drag is longer than this share of the distance between two skills. */
const TURNING_DRAG = 0.3;
const SLIDE_TIME = 200;
const FLASH_TIME = 400;
const FLIGHT_TIME = 500;

const manager = () => HeroUpgradeQualityManager.getInstance();

/** Lets the player choose the skill that a quality step gives. The skills stand in a carousel. */
export class HeroUpgradeQualitySkillSelectPanel extends PopPanel {
  gImgBg: Image;
  gGroupItems: Group;
  gGroupTouch: Group;
  gImgSkillName: Image;
  gTxtDesc: Label;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gBtnOk: SimpleButton;
  private gItems: HeroUpgradeQualitySkillSelectItem[];
  private gHalo: LoopingEffect;
  private gStep: HeroUpgradeQualityConfigVo;
  private gLanding: DisplayObject;
  /**
   * Index in the step's skill list of the skill in the middle; settle() keeps it within the list.
   */
  private gMiddle = 0;
  private gShift = 0;
  /**
   * True from the start of a slide until settle(). New turns and drags are refused meanwhile.
   */
  private gIsSliding = false;
  /** Where the drag began; null if there is none. */
  private gDragFrom: number | null = null;

  constructor() {
    super('skins.heroUpgradeQualitySkillSelectPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  static getInstance(): HeroUpgradeQualitySkillSelectPanel {
    return single(HeroUpgradeQualitySkillSelectPanel);
  }

  protected override configUI(): void {
    const { gGroupItems, gGroupTouch } = this;
    this.gImgBg.loadByURL(UrlManager.getHeroUpgradeQualitySelectSkillBg());
    this.gItems = PLACES.map(() => gGroupItems.addChild(new HeroUpgradeQualitySkillSelectItem()));
    this.gHalo = new LoopingEffect(HALO_EFFECT, (effect) => effect.showEffect(MIDDLE.x, MIDDLE.y, gGroupItems, 0));
    // The left button moves the items to the left, which brings the next skill of the list to the
    // middle.
    this.onTap(this.gBtnLeft, () => this.turn(1));
    this.onTap(this.gBtnRight, () => this.turn(-1));
    this.onTap(this.gBtnOk, this.confirm);
    gGroupTouch.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouchBegin, this);
    gGroupTouch.addEventListener(EngineTouchEvent.TOUCH_MOVE, this.onTouchMove, this);
    const { TOUCH_END, TOUCH_CANCEL, TOUCH_RELEASE_OUTSIDE } = EngineTouchEvent;
    // A drag can end in any of these three ways. If one were missed, gDragFrom would stay set and
    // turn() would refuse to work.
    for (const end of [TOUCH_END, TOUCH_CANCEL, TOUCH_RELEASE_OUTSIDE])
      gGroupTouch.addEventListener(end, this.onTouchEnd, this);
  }

  /** Opens the window. The chosen skill will fly to `landing`. */
  show(step: HeroUpgradeQualityConfigVo, landing: DisplayObject): void {
    const chosen = step.skillList.findIndex(([id]) => id === manager().selectSkillId);
    this.gStep = step;
    this.gLanding = landing;
    // Without an earlier choice the second skill starts in the middle, with the first on its left.
    // In a list of one skill, settle() wraps this 1 to 0.
    this.settle(chosen < 0 ? 1 : chosen);
    this.open();
    this.gHalo.shown = true;
  }

  override deActive(): void {
    super.deActive();
    // A slide that is cut off here may leave gIsSliding and the shift as they were. The settle()
    // call in the next show() resets both.
    stopTweens(this);
    this.gDragFrom = null;
    this.gHalo.shown = false;
  }

  private skillAt(place: number): number {
    const { skillList } = this.gStep;
    // Adding the length twice keeps the sum from going below zero, as a place is at least -2. With
    // 3 skills, middle 0 and place -2 this is (0 - 2 + 6) % 3 = 1. A list shorter than five
    // repeats skills across the places; an empty one isn't allowed.
    return skillList[(this.gMiddle + place + 2 * skillList.length) % skillList.length][0];
  }

  /** How far the carousel is dragged to the right, in places. */
  get shift(): number {
    return this.gShift;
  }

  /**
   * An accessor rather than a plain field, so that a tween on `shift` moves the items at each
   * step.
   */
  set shift(shift: number) {
    this.gShift = shift;
    this.gImgSkillName.visible = !shift;
    this.gItems.forEach((item, at) => {
      const place = PLACES[at] + shift;
      item.position.set(MIDDLE.x + place * PITCH, MIDDLE.y);
      // The scale falls evenly with the distance from the middle: 1.4 at place 0, 1.2 at half a
      // place, and 1 from one place on.
      item.scale.set(1 + SWELL * Math.max(0, 1 - Math.abs(place)));
      // At rest the large name picture stands for the middle skill, so only the others show their
      // label. During a movement all names are hidden.
      item.nameVisible = !shift && place !== 0;
    });
  }

  private settle(middle: number): void {
    const { length } = this.gStep.skillList;
    // Accepts one step beyond either end: with 3 skills, -1 becomes 2 and 3 becomes 0.
    this.gMiddle = (middle + length) % length;
    this.gIsSliding = false;
    for (const [at, item] of this.gItems.entries()) item.skillId = this.skillAt(PLACES[at]);
    // After a slide the items stand one place off. They got their neighbours' skills just above,
    // so moving them back in the same call shows the same picture and no jump.
    this.shift = 0;
    this.gImgSkillName.loadByURL(UrlManager.getHeroUpgradeQualitySelectSkillName(this.skillAt(0)));
    this.gTxtDesc.htmlText = HeroManager.getInstance().getHeroSkillConfigVo(this.skillAt(0))?.skillDes ?? '';
  }

  /**
   * Slides by one place, or back to rest if `by` is 0. A positive number moves on in the list.
   */
  private turn(by: number): void {
    if (this.gIsSliding || this.gDragFrom !== null) return;
    this.gIsSliding = true;
    tween<{ shift: number }>(this)
      .to({ shift: -by }, SLIDE_TIME)
      .call(() => this.settle(this.gMiddle + by));
  }

  private onTouchBegin({ stageX, touchPointID }: EngineTouchEvent): void {
    if (this.gIsSliding) return;
    this.gDragFrom = stageX;
    Engine.getInstance().touch.capture(touchPointID);
  }

  private onTouchMove({ stageX }: EngineTouchEvent): void {
    // Limited to one place either way, since there is just one spare item beyond each edge. A drag
    // of 98 to the right gives 0.5.
    if (this.gDragFrom !== null) this.shift = Math.max(-1, Math.min(1, (stageX - this.gDragFrom) / PITCH));
  }

  private onTouchEnd(): void {
    if (this.gDragFrom === null) return;
    // This has to be cleared before turn(), which does nothing while a drag is on.
    this.gDragFrom = null;
    // The limit is 0.3 × 196 = 58.8. A drag of 50 slides back, and one of 100 to the right turns
    // to the previous skill.
    this.turn(Math.abs(this.gShift) < TURNING_DRAG ? 0 : -Math.sign(this.gShift));
  }

  private confirm(): void {
    const { gStep: step, gLanding: landing } = this;
    const layer = LayerManager.subPopLayer;
    // The skill, both points and the copied icon are all taken before close(), while the window is
    // still in place.
    const skillId = this.skillAt(0);
    const from = layer.toLocal(MIDDLE, this);
    // The centre of the landing object, converted to the layer's coordinates because the flight is
    // drawn there.
    const to = layer.toLocal({ x: landing.width / 2, y: landing.height / 2 }, landing);
    const copy = copyPictures(this.gItems[PLACES.indexOf(0)].icon);
    this.close();
    // The copy is placed by its corner, so half its size is taken off to centre it on the starting
    // point.
    layer.addChild(copy).position.set(from.x - copy.width / 2, from.y - copy.height / 2);
    Effect.createEffect(FLIGHT_EFFECT).showEffect(from.x, from.y, layer);
    const arrive = () => {
      // The player may have selected another step before the skill arrives.
      if (manager().selectStep === step) manager().selectSkillId = skillId;
    };
    // The tween belongs to the copy, so the stopTweens(this) in deActive() doesn't end it. The
    // icon stays for 400 ms under the flash, then gives way to the trail, which gets 500 ms.
    tween(copy)
      .wait(FLASH_TIME)
      .call(() => {
        copy.removeFromParent();
        MoveMotionUtil.trailingMotion(from, to, layer, arrive, this, FLIGHT_TIME);
      });
  }
}
