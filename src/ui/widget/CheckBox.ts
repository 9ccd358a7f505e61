import { Image } from '#core/picture/Image';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '../base/BaseContainer';
import { Label } from '../text/Label';

const BOX = { x: 15, y: 3 };
const TICK_SCALE = 0.7;

/** A check box with a text. A tap on the text changes it too. */
export class CheckBox extends BaseContainer {
  /** Sent when the box is ticked or cleared, by the player or by code. */
  static readonly CHANGE = 'CHANGE';

  private gSelected: boolean;
  private gEndabled: boolean;
  private gBg: Image;
  private gTick: Image;
  private gLabel: Label;

  constructor(background = 'skin_icon_json.skin_icon_42_png', tick = 'skin_icon_json.skin_icon_5_png') {
    super();
    this.setBgSource(background);
    this.setSelectSource(tick);
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTapHandler, this);
  }

  protected override configUI(): void {
    this.gSelected = false;
    this.gEndabled = true;
    this.touchArea = true;
    this.gBg = this.addChild(new Image());
    this.gBg.position.set(BOX.x, BOX.y);
    this.gTick = new Image();
    this.gTick.scale.set(TICK_SCALE, TICK_SCALE);
    this.selectBgPos(BOX.x, BOX.y);
    this.gLabel = this.addChild(new Label());
    this.gLabel.position.set(50, 5);
    this.gLabel.size = 20;
    this.gLabel.textColor = 0xbc9e75;
  }

  get selected(): boolean {
    return this.gSelected;
  }

  set selected(value: boolean) {
    if (value === this.gSelected) return;
    this.onlySelectShow = value;
    this.dispatchEventWith(CheckBox.CHANGE);
  }

  /** Ticks or clears the box without sending `CHANGE`. Use this to show a saved setting. */
  set onlySelectShow(value: boolean) {
    this.gSelected = value;
    if (value) this.addChild(this.gTick);
    else this.gTick.removeFromParent();
  }

  /** If false, the box is grey and ignores taps. Code can still change it. */
  get endabled(): boolean {
    return this.gEndabled;
  }

  set endabled(value: boolean) {
    this.gEndabled = value;
    const filters = value ? null : [Image.GRAY_FILTER];
    this.gBg.filters = filters;
    this.gTick.filters = filters;
  }

  /** The text. It can be set with markup, and is returned without it. */
  override get label(): string {
    return this.gLabel?.text ?? '';
  }

  override set label(markup: string) {
    if (this.gLabel) this.gLabel.htmlText = markup;
  }

  get textColor(): number {
    return this.gLabel.textColor;
  }

  set textColor(value: number) {
    this.gLabel.textColor = value;
  }

  get textSize(): number {
    return this.gLabel.size;
  }

  set textSize(value: number) {
    this.gLabel.size = value;
  }

  setBgSource(source: string): void {
    this.gBg.source = source;
  }

  setSelectSource(source: string): void {
    this.gTick.source = source;
  }

  /** Moves the tick. */
  selectBgPos(x: number, y: number): void {
    this.gTick.position.set(x, y);
  }

  private onTapHandler(): void {
    if (this.gEndabled) this.selected = !this.gSelected;
  }
}
