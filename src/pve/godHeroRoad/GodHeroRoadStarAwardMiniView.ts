/*
 * Shows three award boxes for a chapter and a bar that fills towards them. The owner calls `show`
 * with a chapter, which reads awards and stars from the manager and hands each box its award. A
 * tap on a ready box only sends a request event. The box changes once the answer has reached the
 * manager and its event has made the main panel call `show` again.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { StageAwardState } from '../stage/awardRows';
import { GodHeroRoadController } from './GodHeroRoadController';
import { GodHeroRoadManager } from './GodHeroRoadManager';
import type { DayAwardConfigVo } from './records';

const EFFECT_READY = 2012;
const BOXES = { count: 3, x: 148, pitch: 116 };
const TAKEN_TINT = 0x777777;

const manager = () => GodHeroRoadManager.getInstance();

class GodHeroRoadStarAwardItem extends BaseContainer {
  gImgBox: Image;
  gImgDot: Image;
  gImgTaken: Image;
  gTxtNum: Label;
  private gVo?: DayAwardConfigVo;
  private readonly gLight = new LoopingEffect(EFFECT_READY, (effect) => effect.showEffect(40, 30, this, 0));

  constructor(grade: number) {
    super('skins.godHeroRoadStarAwardItemSkin');
    this.gImgBox.source = `god_hero_road_json.box_${grade}_png`;
    this.onTap(this, this.claimOrShow);
  }

  /**
   * Without an award the state is undefined, so the box is hidden and neither dimmed nor swinging.
   * This happens when a chapter has fewer awards than there are boxes.
   */
  setVo(award?: DayAwardConfigVo): void {
    const state = award && manager().stateOf(award);
    this.gVo = award;
    this.visible = !!award;
    this.gTxtNum.text = `${award?.needStar ?? ''}`;
    this.gImgTaken.visible = state === StageAwardState.TAKEN;
    this.gImgBox.tint = state === StageAwardState.TAKEN ? TAKEN_TINT : 0xffffff;
    this.beckon(state === StageAwardState.READY);
  }

  override deActive(): void {
    super.deActive();
    this.beckon(false);
  }

  /**
   * Always stops the old swing first and sets the box upright, since a tween stopped halfway would
   * leave it tilted and a second one would fight with the first.
   */
  private beckon(isReady: boolean): void {
    stopTweens(this.gImgBox);
    this.gImgBox.angle = 0;
    this.gImgDot.visible = this.gLight.shown = isReady;
    if (!isReady) return;
    tween(this.gImgBox, { loop: true })
      .to({ angle: 25 }, 100)
      .to({ angle: -35 }, 150)
      .to({ angle: 25 }, 120)
      .to({ angle: 0 }, 100)
      .wait(1500);
  }

  private claimOrShow(): void {
    const { gVo } = this;
    if (!gVo) return;
    // The state is read again at the tap, so a box whose award has been taken since shows the
    // award and doesn't claim it twice.
    if (manager().stateOf(gVo) === StageAwardState.READY)
      this.appDispatcher(EventName.REQUEST_GOD_HERO_ROAD_CHAPTER_AWARD, gVo.id);
    else GodHeroRoadController.getInstance().openCityStarAwardView(gVo);
  }
}

/** The boxes for a chapter's stars, above a bar that shows how many the player has. */
export class GodHeroRoadStarAwardMiniView extends BaseContainer {
  gImgBar: Image;
  gImgGroove: Image;
  gTxtCount: Label;
  private gBar: UIProgressBar;
  private gBoxes: GodHeroRoadStarAwardItem[];

  constructor() {
    super('skins.godHeroRoadStarAwardMiniViewSkin');
  }

  protected override configUI(): void {
    this.gBar = UIManager.createProgressBar(this.gImgBar, this.gImgGroove);
    this.gBoxes = Array.from({ length: BOXES.count }, (_, at) => {
      const box = this.addChild(new GodHeroRoadStarAwardItem(at + 1));
      box.x = BOXES.x + at * BOXES.pitch;
      return box;
    });
  }

  show(chapter: number): void {
    const awards = manager().getAllAwardVoFromIndex(chapter);
    const stars = manager().getAllStarFromChapter(chapter);
    // The boxes are evenly spaced, though their numbers of stars aren't. So each box has an equal part of the bar.
    let [filled, before] = [0, 0];
    for (const { needStar } of awards) {
      // With awards at 10, 20 and 30 and 15 stars, the parts are 1, 0.5 and 0, so the bar stands
      // at 150 of 300. The limits keep each part between 0 and 1, and `|| 1` avoids a division by
      // zero when two awards need the same number.
      filled += Math.max(0, Math.min(1, (stars - before) / (needStar - before || 1)));
      before = needStar;
    }
    this.gBar.setValue(Math.round(100 * filled), 100 * BOXES.count);
    // After the loop, `before` is what the last award needs, or 0 if the chapter has none.
    this.gTxtCount.text = `${stars}/${before}`;
    for (const [at, box] of this.gBoxes.entries()) box.setVo(awards[at]);
  }
}
