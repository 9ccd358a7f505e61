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
import { FightTween } from '../time/FightClock';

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

  constructor() {
    super();
    this.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
    this.verticalAlign = ImageFrontVerticalAlign.CENTER;
  }

  fly(layer: Container, { x, y }: Point, pictures: readonly string[], { size, punch, rise, stays }: Flight): void {
    this.setTextByClassName(pictures);
    const half = (this.width * size) / 2 + MARGIN;
    layer.addChild(this).position.set(Math.max(half, Math.min(FIELD.width - half, x)), y);
    this.scale.set(size * punch);
    FightTween.get(this)
      .to({ scaleX: size, scaleY: size }, STRIKES, ease.quad.out)
      .to({ y: y - rise }, stays)
      .to({ y: y - rise * 1.3, alpha: 0 }, FADES)
      .call(this.land, this);
  }

  land(): void {
    this.removeFromParent();
    this.reset();
    resetLooks(this);
    FlyText.CACHE_POOL.giveBack(this);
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
