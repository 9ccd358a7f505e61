/*
 * Plays the opening of a fight: an effect, then the two halves of a picture, then a cut along
 * which they part. play starts from reset, so it can be called again at any moment. The two halves
 * run on tweens of equal length, and the right one also starts the cut and reports the end. A
 * reset stops both and sends no PLAY_END.
 */
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import { stopTweens } from '#engine/time/tween';
import { effectFiles } from '../action/effects';
import { CLASH_END } from '../field/fightWidgets';
import { HeldEffects } from '../field/HeldEffects';
import { FightTween } from '../time/FightClock';
import { FightEffect } from '../time/FightEffect';

const START_EFFECT = 1505;
const LINE_EFFECT = 1506;
/** The angle of the cut along which the two halves slide apart. */
const SLANT = 13;
/**
 * The halves appear at 400, the cut comes at 750, and PLAY_END follows at 1100.
 */
const APPEARS = 400;
const STANDS = 350;
const PARTS = 350;

const halves = () => ['leftImg', 'rightImg'].map((name) => UrlManager.getFightStartAnimationUrl(name));

/** The opening animation of a fight: two blades cross, and the words on them are cut in two. */
export class FightStartAnimationView extends Container {
  /**
   * This is the same value as CLASH_END, so those who listen for that constant hear this view.
   */
  static readonly PLAY_END = CLASH_END;

  private readonly left = this.addChild(new Image());
  private readonly right = this.addChild(new Image());
  private readonly held = new HeldEffects();

  constructor() {
    super();
    const [left, right] = halves();
    this.left.loadByURL(left);
    this.right.loadByURL(right);
    // Until play shows them, the halves are loaded but transparent.
    this.reset();
  }

  getEffResList(): string[] {
    return [...[START_EFFECT, LINE_EFFECT].flatMap(effectFiles), ...halves()];
  }

  play(): void {
    const { left, right } = this;
    this.reset();
    this.position.set(GameUtil.stageWidth / 2, GameUtil.stageHeight / 2 - 160);
    this.held.show(START_EFFECT, FightEffect.createFightEffect(START_EFFECT), -20, 140, this);
    // The order of drawing is blades, words, cut.
    for (const half of [left, right]) this.addChild(half);
    // The left half goes 100 to the left and 23 up, the right one 100 to the right and 22 down.
    // That is a slope of about 13 degrees, which is SLANT, so a change to one needs the other.
    FightTween.get(left)
      .wait(APPEARS)
      .set({ x: -293, y: -72, alpha: 1 })
      .wait(STANDS)
      .to({ x: -393, y: -95, alpha: 0 }, PARTS);
    FightTween.get(right)
      .wait(APPEARS)
      .set({ x: -292, y: -72, alpha: 1 })
      .wait(STANDS)
      .call(this.cut, this)
      .to({ x: -192, y: -50, alpha: 0 }, PARTS)
      .call(this.end, this);
  }

  reset(): void {
    this.held.clear();
    for (const half of [this.left, this.right]) {
      stopTweens(half);
      half.alpha = 0;
    }
  }

  private cut(): void {
    const line = FightEffect.createFightEffect(LINE_EFFECT);
    line.angle = SLANT;
    this.held.show(LINE_EFFECT, line, -10, 137, this);
  }

  private end(): void {
    // The effects are given back before the event, so a listener may call play again without
    // losing the new ones.
    this.held.clear();
    this.dispatchEventWith(FightStartAnimationView.PLAY_END);
  }
}
