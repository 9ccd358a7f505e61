import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Container } from '#engine/display/Container';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Label } from '../text/Label';
import { LumHSlider } from '../widget/LumHSlider';

const TEXT_COMPOSE = 1000346;
const TEXT_USE = 1000347;
const WIDTH = 236;
const TRACK_HEIGHT = 16;
const TRACK_Y = 52;
const GROOVE_MARGIN = 4;
/** The slider's track is filled at least this far, so that the player recognises it as a slider. */
const LEAST_FILLING = 10;

/** A slider with which the player chooses how many of an item he uses or makes. */
export class CountPicker extends Container {
  /** The height that it needs in a tip. */
  static readonly HEIGHT = 100;

  private readonly gTxtCount = this.addChild(new Label());
  private readonly gSliderBg = this.addChild(new Image('skin_progressbar_json.bar_10_png'));
  private readonly gSlider = this.addChild(new LumHSlider(WIDTH, TRACK_HEIGHT, 7, 8));
  private chosen = 1;
  private most = 1;
  private text = TEXT_USE;

  constructor(tipWidth: number) {
    super();
    const { gTxtCount, gSliderBg, gSlider } = this;
    gTxtCount.size = 22;
    gTxtCount.width = tipWidth;
    gTxtCount.textAlign = 'center';
    gTxtCount.textColor = 0xede2d1;
    gSlider.position.set((tipWidth - WIDTH) / 2, TRACK_Y);
    gSlider.setTrackStyle('skin_progressbar_json.bar_11_png', TRACK_HEIGHT, { x: 33, y: 7, width: 2, height: 2 });
    gSlider.setThumbStyle('skin_progressbar_json.block_1_png', 47);
    gSlider.addEventListener(EngineEvent.CHANGE, this.onSlide, this);
    gSliderBg.scale9Grid = { x: 33, y: 8, width: 2, height: 3 };
    gSliderBg.width = WIDTH + 2 * GROOVE_MARGIN;
    gSliderBg.position.set(gSlider.x - GROOVE_MARGIN, TRACK_Y - GROOVE_MARGIN);
  }

  get count(): number {
    return this.chosen;
  }

  get total(): number {
    return this.most;
  }

  /** Whether the items are made. Otherwise they are used. */
  set isComposing(value: boolean) {
    this.text = value ? TEXT_COMPOSE : TEXT_USE;
  }

  /** Sets the largest possible count and the chosen one. */
  offer(total: number, count: number): void {
    this.most = total;
    this.chosen = Math.min(count, total);
    const { gSlider } = this;
    gSlider.setCusRange(total > 1 ? 1 : 0, Math.max(1, total));
    gSlider.value = Math.max(1, this.chosen);
    this.redraw();
  }

  /** Call this after the chosen number was used. The same number stays chosen, if there are still enough items. */
  takeAway(): void {
    this.offer(this.most, Math.min(this.chosen, this.most - this.chosen));
  }

  private onSlide(): void {
    const { gSlider } = this;
    if (gSlider.pendingValue <= 1) gSlider.pendingValue = 1;
    this.chosen = Math.min(gSlider.pendingValue, this.most);
    this.redraw();
  }

  private redraw(): void {
    const { chosen, most } = this;
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(this.text, Math.max(1, chosen), Math.max(1, most));
    const share = most > 1 ? (chosen - 1) / (most - 1) : 1;
    this.gSlider.setMaskWidth(Math.max(LEAST_FILLING, share * WIDTH));
  }
}
