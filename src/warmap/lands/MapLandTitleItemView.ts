/*
 * Draws a heading with centred text, a line at its foot and a highlight that marks it as selected.
 * The highlight's visibility is the only record of the selection, so nothing else has to be kept
 * in step with it. A level's heading also carries the lands of that level, from which the view
 * makes its rows.
 */
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Container } from '#engine/display/Container';
import { Label } from '#ui/text/Label';
import type { Place } from './MapLandItemView';

const TEXT_LANDS = 59027;

/** A heading of the lands' list. */
export class MapLandTitleItemView extends Container {
  static readonly HEIGHT = 41;

  /**
   * Headings that only get a title keep this empty list and level 0.
   */
  selfLands: readonly Place[] = [];
  level = 0;
  private readonly gSelect = this.addChild(new Image('warMap_json.wraMap_landItemSelect_png'));
  private readonly gLine = this.addChild(new Image('skin_line_json.skin_line_9_png'));
  private readonly gTitle = this.addChild(new Label());

  constructor() {
    super();
    this.width = 117;
    this.height = MapLandTitleItemView.HEIGHT;
    // The heading takes taps as a whole, and its images and label take none.
    this.touchEnabled = this.touchArea = true;
    this.touchChildren = false;
    Object.assign(this.gSelect, { x: 2, y: 2, visible: false });
    // The line reaches down to 43, which is 2 past the heading's height of 41, so it overlaps the
    // heading below.
    Object.assign(this.gLine, { x: 1, y: 39, width: 114, height: 4, alpha: 0.5 });
    Object.assign(this.gTitle, { width: 117, height: 40, size: 20, textAlign: 'center', verticalAlign: 'middle' });
  }

  get selected(): boolean {
    return this.gSelect.visible;
  }

  set selected(value: boolean) {
    this.gSelect.visible = value;
  }

  setTitle(text: string): void {
    this.gTitle.text = text;
  }

  updateView(lands: readonly Place[], level: number): void {
    this.selfLands = lands;
    this.level = level;
    // Three lands of level 5 give a title that ends in "Lv5:3".
    this.setTitle(`${LanguageUtil.getLanguage(TEXT_LANDS)}Lv${level}:${lands.length}`);
  }
}
