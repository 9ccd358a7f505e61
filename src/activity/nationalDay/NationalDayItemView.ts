/*
 * Draws a lantern at the place given by its column and row, and can make it flare up when a draw
 * hits it. `show` can be called again with other data, as it sets all that depends on it.
 */
import type { Image } from '#core/picture/Image';
import { tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { NationalDayGridVo } from './NationalDayManager';

const PITCH = { x: 80, y: 76 };
const FIRST = { x: 130, y: 58 };
/**
 * The time is for one direction; growing and shrinking take 500 ms together.
 */
const FLARE = { scale: 1.5, time: 250 };
const COLOURS = { dark: 0xc5c8dd, lit: 0xfff5b7 };

/** One of the lanterns on the board. */
export class NationalDayItemView extends BaseContainer {
  gImgLantern: Image;
  gTxtNum: Label;

  constructor() {
    super('skins.nationalDayItemSkin');
    // With the pivot in the middle, the lantern grows evenly and `position` means its centre.
    this.pivot.set(this.width / 2, this.height / 2);
  }

  show({ col, row, num, isLit }: NationalDayGridVo): void {
    // Columns and rows count from 1: column 2, row 3 is at 130 + 80 = 210 and 58 + 152 = 210.
    this.position.set(FIRST.x + PITCH.x * (col - 1), FIRST.y + PITCH.y * (row - 1));
    this.gImgLantern.source = isLit ? 'national_day_json.2_png' : 'national_day_json.1_png';
    this.gTxtNum.text = `${num}`;
    this.gTxtNum.textColor = isLit ? COLOURS.lit : COLOURS.dark;
  }

  /** Grows for a moment. The lantern comes to the front, as it then covers its neighbours. */
  flare(): void {
    const { scale, time } = FLARE;
    this.parent?.addChild(this);
    tween(this, { replace: true }).to({ scaleX: scale, scaleY: scale }, time).to({ scaleX: 1, scaleY: 1 }, time);
  }
}
