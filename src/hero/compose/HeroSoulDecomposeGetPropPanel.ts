import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { Scroller } from '#engine/list/Scroller';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const WIDTH = 586;
const MOST_LINES = 3;
/** The visible height of the next line, by which the player sees that the list goes on. */
const GLIMPSE = 35;

/** Shows the items that the player got back, below a picture. */
export class HeroSoulDecomposeGetPropPanel extends PopPanel {
  gImgTop: Image;
  gScroller: Scroller;
  gItems: PropRow;
  gBtnOk: SimpleButton;

  constructor() {
    super('skins.heroSoulDecomposeGetPropPanel', Frame.BARE);
    this.onTap(this.gBtnOk, this.close);
  }

  static getInstance(): HeroSoulDecomposeGetPropPanel {
    return single(HeroSoulDecomposeGetPropPanel);
  }

  /** `background` is 586 × 400. It has a picture down to y 250; the paper below that can be stretched. */
  showPanel(items: readonly PropLike[], background = UrlManager.getHeroSoulDecomposeGetPropBg()): void {
    const { gItems, gScroller, gImgTop } = this;
    const lines = Math.max(1, Math.ceil(items.length / gItems.perLine));
    gImgTop.loadByURL(background);
    gItems.show(items);
    gScroller.height = Math.min(gItems.pitchY * lines, gItems.pitchY * MOST_LINES + GLIMPSE);
    gScroller.scrollV = 0;
    this.gBtnOk.y = gScroller.y + gScroller.height + 14;
    gImgTop.height = this.gBtnOk.y + 100;
    this.setSize(WIDTH, gImgTop.height);
    this.open();
  }
}
