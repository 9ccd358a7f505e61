/*
 * Holds what the tips of a skill have in common: the head, the size, the place and the way they
 * close. A subclass fills the head and then calls `openAt` with the view it was opened from. That
 * view is kept until the tips are deactivated, so `bottom` can still be set in its coordinates. A
 * touch watch runs only while the tips are active.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type HeroSkillConfigVo, HeroSkillType } from '../config/configs';
import { StageTouchWatch } from './StageTouchWatch';

const TEXT_TYPE = 994183;
const TEXT_ACTIVE = 994184;
const TEXT_PASSIVE = 994185;
const WIDTH = 440;
const LEARNT = 0xfffcf0;
const LOCKED = 0xa09c98;

export const colourOfSkill = (isActive: boolean): number => (isActive ? LEARNT : LOCKED);
export const bottomOf = ({ y, height }: DisplayObject): number => y + height;

/** Tips of a skill over a dimmed screen. They are centred horizontally, and the caller chooses their height. */
export abstract class SkillTipsPanel extends PopPanel {
  gTipsBg: Image;
  gIcon: Image;
  gNameTxt: Label;
  gTypeTxt: Label;
  gLevelTxt: Label;
  gDescTxt: Label;
  /** The view in whose coordinates `y` is given. */
  private gOwner: DisplayObject | null = null;
  private readonly gWatch = new StageTouchWatch(this, () => this.hide());

  constructor(skinName: string) {
    super(skinName, Frame.BARE);
  }

  /** Moves the tips so that their lower edge is at this y. */
  set bottom(y: number) {
    this.moveTo(y - this.height);
  }

  hide(): void {
    this.close();
  }

  override active(): void {
    super.active();
    this.gWatch.watching = true;
  }

  override deActive(): void {
    super.deActive();
    this.gWatch.watching = false;
    // Lets go of the view, so the tips don't keep it alive while closed.
    this.gOwner = null;
  }

  protected fillHead({ name, type, level, iconId }: HeroSkillConfigVo): void {
    const { getLanguage } = LanguageUtil;
    this.gNameTxt.text = name;
    this.gTypeTxt.htmlText = getLanguage(
      TEXT_TYPE,
      getLanguage(type === HeroSkillType.ACTIVE ? TEXT_ACTIVE : TEXT_PASSIVE),
    );
    this.gLevelTxt.text = `Lv.${level}`;
    this.gIcon.loadByURL(UrlManager.getHeroSkillIcon(iconId));
  }

  protected openAt(owner: DisplayObject, y: number, height: number): void {
    // The height has to be set before `moveTo`, which uses it to keep the lower edge on the stage.
    this.setSize(WIDTH, height);
    this.open();
    this.gOwner = owner;
    this.moveTo(y);
  }

  private moveTo(y: number): void {
    // Without an owner, y already counts as a stage coordinate.
    const onStage = this.gOwner?.toGlobal({ x: 0, y }).y ?? y;
    // With a height of 300 on a stage of 1000, a y of 800 becomes 700. The lower limit is applied
    // last, so tips taller than the stage start at 0.
    this.y = Math.round(Math.max(0, Math.min(onStage, GameUtil.stageHeight - this.height)));
    this.dreawMask();
  }
}
