import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import type { Container } from '#engine/display/Container';
import type { Point } from '#engine/display/DisplayObject';
import { ease } from '#engine/time/ease';
import { ImageFront } from '#ui/text/ImageFront';
import { ImageFrontHorizontalAlign, ImageFrontVerticalAlign } from '#ui/text/ImageFrontAlign';
import { FightAttackTextType, FightHurtType } from '../data/enums';
import { FIELD } from '../field/FightField';
import { FightLayerManager } from '../field/FightLayerManager';
import { FightClock, FightTween } from '../time/FightClock';

type Ink = 'red' | 'gold' | 'green' | 'blue' | 'purple';

interface Flight {
  readonly size: number;
  /** The factor by which the text is larger at first. */
  readonly punch: number;
  readonly rise: number;
  readonly stays: number;
}

const NUMBER: Flight = { size: 0.9, punch: 1.7, rise: 70, stays: 520 };
const CRITICAL: Flight = { size: 1.05, punch: 2, rise: 80, stays: 560 };
const WORD: Flight = { size: 0.9, punch: 1.8, rise: 6, stays: 420 };
const STRIKES = 110;
const FADES = 200;
/** The smallest distance between a text and the edge of the screen. */
const MARGIN = 6;
/** Numbers that rise together stand at least this far above each other. */
const LINE = 36;
/** A number makes way for others only this far, so that it stays with its squad. */
const FARTHEST = 60;
const STEP = 4;

const HURTS: Readonly<Record<FightHurtType, { ink?: Ink; word?: string; flight?: Flight }>> = {
  [FightHurtType.REDUCE_HP]: { ink: 'red' },
  [FightHurtType.MISS]: { word: 'MISS' },
  [FightHurtType.CRIT]: { ink: 'gold', word: 'CRIT', flight: CRITICAL },
  [FightHurtType.ADD_HP]: { ink: 'green' },
  [FightHurtType.ADD_HP_TEMP]: { ink: 'blue' },
  [FightHurtType.REDUCE_HP_TEMP]: { ink: 'blue' },
  [FightHurtType.DAMAGE_APPEND]: { ink: 'purple', word: 'APPEND' },
};

const SIGNS: Readonly<Record<string, string>> = { '+': 'plus', '-': 'minus' };
const signed = (value: number) => (value > 0 ? `+${value}` : `${value}`);

export const wordPicture = (word: string): string => `fightAction_json.word_${word.toLowerCase()}_png`;
export const digitPictures = (text: string, ink: Ink): string[] =>
  [...text].map((character) => `fightAction_json.${ink}_${SIGNS[character] ?? character}_png`);

class FlyText extends ImageFront {
  static readonly CACHE_POOL = new Pool(() => new FlyText());
  private flight = WORD;
  private startTime = 0;
  private startY = 0;
  /** Half of the width on the screen. Each new number asks all others for it, and measuring a text takes long. */
  private half = 0;

  constructor() {
    super();
    this.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
    this.verticalAlign = ImageFrontVerticalAlign.CENTER;
  }

  fly(layer: Container, { x, y }: Point, pictures: readonly string[], flight: Flight): void {
    const { size, punch, rise, stays } = flight;
    this.setTextByClassName(pictures);
    this.half = (this.width * size) / 2;
    const edge = this.half + MARGIN;
    this.x = Math.max(edge, Math.min(FIELD.width - edge, x));
    this.flight = flight;
    this.startTime = FightClock.getInstance().ran;
    this.startY = flight === WORD ? y : this.freeHeight(layer, y);
    layer.addChild(this).y = this.startY;
    this.scale.set(size * punch);
    FightTween.get(this)
      .to({ scaleX: size, scaleY: size }, STRIKES, ease.quad.out)
      .to({ y: this.startY - rise }, stays)
      .to({ y: this.startY - rise * 1.3, alpha: 0 }, FADES)
      .call(this.land, this);
  }

  land(): void {
    this.removeFromParent();
    this.reset();
    resetLooks(this);
    FlyText.CACHE_POOL.giveBack(this);
  }

  /** Returns the height nearest to `y` from which this number can rise without covering another one, or the freest. */
  private freeHeight(layer: Container, y: number): number {
    let best = y;
    let most = this.roomAt(layer, y);
    for (let away = STEP; away <= FARTHEST && most < LINE; away += STEP) {
      for (const height of [y - away, y + away]) {
        const room = this.roomAt(layer, height);
        if (room <= most) continue;
        most = room;
        best = height;
      }
    }
    return best;
  }

  /** The smallest distance that other numbers would have from this one if it rose from `y`. */
  private roomAt(layer: Container, y: number): number {
    let room = LINE;
    for (const other of layer.children) {
      if (!(other instanceof FlyText) || other.flight === WORD) continue;
      const { rise, stays } = other.flight;
      const age = this.startTime - other.startTime;
      const isBeside = Math.abs(other.x - this.x) >= other.half + this.half;
      // Both rise at the same speed, so their distance is the one that the other has gained by its earlier start.
      if (age < stays && !isBeside) room = Math.min(room, Math.abs(other.startY - (rise * age) / stays - y));
    }
    return room;
  }
}

/** Shows words and numbers over the squads. They disappear by themselves. */
export const FlyTextUtil = {
  flyAttackText(layer: Container, point: Point, type: FightAttackTextType, value = 0): void {
    const word = FightAttackTextType[type];
    if (!word) return;
    const amount = type === FightAttackTextType.ANGER && value ? signed(value) : '';
    FlyText.CACHE_POOL.take().fly(layer, point, [wordPicture(word), ...digitPictures(amount, 'gold')], WORD);
  },

  /** Shows a change of troops or rage; `change` is negative for a loss. */
  flyHurt(layer: Container, point: Point, type: FightHurtType, change: number): void {
    const { ink, word, flight = NUMBER } = HURTS[type];
    const pictures = [...(word ? [wordPicture(word)] : []), ...(ink ? digitPictures(signed(change), ink) : [])];
    FlyText.CACHE_POOL.take().fly(layer, point, pictures, flight);
  },

  reset(): void {
    for (const text of [...FightLayerManager.flyTextLayer.children]) if (text instanceof FlyText) text.land();
  },
};
