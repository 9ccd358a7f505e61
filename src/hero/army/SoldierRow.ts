import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { paintName } from '#ui/item/paintName';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { HeroManager } from '../own/HeroManager';
import { BARRACKS_OF_ARM } from '../own/HeroSoldiers';
import type { HeroVo } from '../own/HeroVo';
import { OWN_PLACE_TEXTS } from '../team/place/field';
import { type ArmySource, armOf, troopsOf } from './ArmySource';
import type { SoldierRowHead } from './SoldierRowHead';

const TEXT_FULL = 32931;
const TEXT_EMPTY_PLACE = 7404002;
const FRAMES_A_SECOND = 30;
/**
 * While a button is held, the number of frames from one step to the next: in the first second, in the second one, and
 * after that.
 */
const PACE = [6, 3, 1];

/** A row of the page for sharing out soldiers: a hero, and the soldiers that he will have. */
export abstract class SoldierRow extends BaseContainer {
  gEmptyGroup: Group;
  gHeroGroup: Group;
  gHeadGroup: Group;
  gTxtEmpty: Label;
  gTxtName: Label;
  gTxtFight: Label;
  gTxtCount: Label;
  gProgressBar: Image;
  gProgressBarBg: Image;
  gKnob: Group;
  gBtnPlus: SimpleButton;
  gBtnMinus: SimpleButton;
  heroVo: HeroVo | null = null;
  soldierCount = 0;
  /** The soldiers that the hero has, or will have once the server has carried out the last save. */
  savedCount = 0;
  private readonly bar: UIProgressBar;
  private readonly track: { readonly x: number; readonly width: number };
  /** Stops the present hold or drag. */
  private letGo: (() => void) | null = null;

  constructor(
    private readonly source: ArmySource,
    private readonly head: SoldierRowHead,
  ) {
    super('skins.soldierRow');
    this.gHeadGroup.addChild(head);
    this.track = { x: this.gProgressBarBg.x, width: this.gProgressBarBg.width };
    this.bar = UIManager.createProgressBar(this.gProgressBar, this.gProgressBarBg, 0, 0, 3, 3);
    const { TOUCH_BEGIN } = EngineTouchEvent;
    this.gBtnPlus.addEventListener(TOUCH_BEGIN, (touch: EngineTouchEvent) => this.hold(touch, 1));
    this.gBtnMinus.addEventListener(TOUCH_BEGIN, (touch: EngineTouchEvent) => this.hold(touch, -1));
    this.gKnob.addEventListener(TOUCH_BEGIN, this.grab, this);
  }

  set place(place: number) {
    this.gTxtEmpty.text = LanguageUtil.getLanguage(
      TEXT_EMPTY_PLACE,
      LanguageUtil.getLanguage(OWN_PLACE_TEXTS[place - 1]),
    );
  }

  /** 0 if the place has no hero. */
  get armType(): number {
    return this.heroVo ? armOf(this.heroVo) : 0;
  }

  get isChanged(): boolean {
    return this.soldierCount !== this.savedCount;
  }

  /** The soldiers that this row returns to the barracks. Below 0, it takes soldiers from there. */
  get freed(): number {
    return this.heroVo ? troopsOf(this.heroVo, this.source.troopsType) - this.soldierCount : 0;
  }

  /** Shows a hero with the soldiers that were saved for him. If he is shown already, what the player has changed stays. */
  setData(hero: HeroVo | null, savedCount: number): void {
    const isSame = hero?.heroId === this.heroVo?.heroId;
    if (!isSame) this.release();
    if (!isSame || !this.isChanged) this.soldierCount = savedCount;
    this.savedCount = savedCount;
    this.heroVo = hero;
    this.gEmptyGroup.visible = !hero;
    this.gHeroGroup.visible = !!hero;
    if (!hero) return;
    this.head.heroId = hero.heroId;
    this.gTxtName.text = hero.heroConfigVo?.name ?? '';
    paintName(this.gTxtName, hero.quality);
    this.gTxtFight.text = `${HeroManager.getInstance().getShownFight(hero)}`;
    this.refreshCount();
  }

  override deActive(): void {
    super.deActive();
    this.release();
  }

  private get maximum(): number {
    return this.heroVo?.totalHp ?? 0;
  }

  private get campCap(): number {
    return this.soldierCount + this.source.freeSoldiers.getTempCampSoldierCount(this.armType);
  }

  private hold({ touchPointID }: EngineTouchEvent, direction: number): void {
    const { stage } = this;
    this.release();
    if (!stage || !this.step(direction)) return;
    let frames = 0;
    let waited = 0;
    const repeat = () => {
      frames++;
      if (++waited < PACE[Math.min(Math.floor(frames / FRAMES_A_SECOND), PACE.length - 1)]) return;
      waited = 0;
      if (!this.step(direction)) this.release();
    };
    const unfollow = followFinger(stage, touchPointID, () => this.release());
    Clock.getInstance().addFrame(repeat);
    this.letGo = () => {
      unfollow();
      Clock.getInstance().removeFrame(repeat);
    };
  }

  /** Adds or removes a soldier. At a limit it returns false, and the player reads why. */
  private step(direction: number): boolean {
    const wanted = this.soldierCount + direction;
    const isScarce = wanted > this.campCap;
    this.choose(wanted);
    if (isScarce)
      this.appDispatcher(EventName.OPEN_CAMP_RECRUIT_SOLDIERS_TIP, { buildId: BARRACKS_OF_ARM[this.armType] });
    else if (direction > 0 && wanted > this.maximum) Message.say(TEXT_FULL);
    return this.soldierCount === wanted;
  }

  private grab({ touchPointID, stageX }: EngineTouchEvent): void {
    const { stage, soldierCount } = this;
    this.release();
    if (!stage) return;
    const drag = (touch: EngineTouchEvent) => {
      const wanted = soldierCount + Math.round(((touch.stageX - stageX) * this.maximum) / this.track.width);
      if (wanted > this.campCap) this.release();
      this.choose(wanted);
    };
    this.letGo = followFinger(stage, touchPointID, () => this.release(), drag);
  }

  private release(): void {
    this.letGo?.();
    this.letGo = null;
  }

  private choose(wanted: number): void {
    this.soldierCount = Math.max(0, Math.min(wanted, this.campCap, this.maximum));
    this.refreshCount();
    this.appDispatcher(EventName.DISTRIBUTE_SOLDIER_UPDATE);
    this.appDispatcher(EventName.AUTO_ADD_HERO_HP_DISABLE);
  }

  private refreshCount(): void {
    const { soldierCount, maximum, track } = this;
    this.gTxtCount.text = `${soldierCount}/${maximum}`;
    this.bar.setValue(soldierCount, maximum);
    const along = maximum ? Math.floor(track.width * Math.min(1, soldierCount / maximum)) : 0;
    this.gKnob.x = track.x + along - this.gKnob.width / 2;
  }
}
