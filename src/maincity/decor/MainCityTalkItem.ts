import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import { Label } from '#ui/text/Label';

/** The highest number of speech bubbles at a time, the average milliseconds between two, and how long one stays. */
export const MainCityTalkItem_Const = { COUNT_MAX: 2, GAP: 60_000, TIME: 20_000 } as const;

const FIRST_LINE = 67001;
const LINES = 20;
/**
 * The text is large enough to be read while the city is zoomed out. Scaling the bubble instead would blur the letters.
 */
const TEXT = { size: 26, lineSpacing: 3, textColor: 0xd6cead, width: 240, x: 22, y: 20 };
const FIRST_SCALE = 0.1;
const GROWTH = 0.05;
/** The tip of the bubble's tail, measured from the picture's lower left corner. */
const TAIL = { x: 45, y: -16 };
/** The map places the bubble beside the speaker's feet. This is the offset from there to above his head. */
const TO_HEAD = { x: -33, y: -82 };

class Talking {
  readonly bubbles = new Set<MainCityTalkItem>();
}

/** The speech bubble of a figure in the street. */
export class MainCityTalkItem extends Container {
  static readonly CACHE_POOL = new Pool(() => new MainCityTalkItem(), MainCityTalkItem_Const.COUNT_MAX);

  /** The milliseconds for which the bubble still stays. */
  showTime = 0;
  /** The id of the speaking movie. */
  follow = 0;
  /** The bubble's origin is the tip of its tail, from which it grows. */
  private readonly bubble = this.addChild(new Container());
  private readonly gBg = this.bubble.addChild(new Image());
  private readonly gTxt = this.bubble.addChild(new Label());

  constructor() {
    super();
    this.gBg.scale9Grid = { x: 77, y: 26, width: 25, height: 18 };
    this.gBg.loadByURL(UrlManager.getTalkBgUrl());
    Object.assign(this.gTxt, TEXT);
  }

  static get mainCityTalkCount(): number {
    return single(Talking).bubbles.size;
  }

  /** Makes a bubble with a random line; null if there are enough already. */
  static isCanShowTalkItem(): MainCityTalkItem | null {
    const free = MainCityTalkItem.mainCityTalkCount < MainCityTalkItem_Const.COUNT_MAX;
    return free ? MainCityTalkItem.getChatItem() : null;
  }

  static getChatItem(text?: string, showTime?: number): MainCityTalkItem {
    const item = MainCityTalkItem.CACHE_POOL.take();
    single(Talking).bubbles.add(item);
    item.visible = true;
    item.initContent(text, showTime);
    return item;
  }

  /** Sets the text and its time. Missing values are chosen at random. */
  initContent(text?: string, showTime?: number): void {
    this.updateContent(text || LanguageUtil.getLanguage(FIRST_LINE + Math.floor(LINES * Math.random())));
    this.showTime = showTime || Math.floor((1.5 - Math.random()) * MainCityTalkItem_Const.TIME);
  }

  updateContent(text: string): void {
    const { bubble, gBg, gTxt } = this;
    gTxt.visible = false;
    gTxt.htmlText = text;
    this.width = gBg.width = gTxt.width + 48;
    this.height = gBg.height = gTxt.height + 80;
    bubble.pivot.set(TAIL.x, this.height + TAIL.y);
    bubble.position.set(TO_HEAD.x, this.height + TO_HEAD.y);
    bubble.scale.set(FIRST_SCALE);
  }

  /** Call this in every frame. The bubble grows first, and only then does its time begin to run. */
  updateGap(elapsed: number): void {
    const { bubble } = this;
    if (bubble.scaleX < 1) {
      bubble.scale.set(Math.min(1, bubble.scaleX + GROWTH));
      return;
    }
    this.gTxt.visible = true;
    this.showTime -= elapsed;
  }

  reset(): void {
    single(Talking).bubbles.delete(this);
    this.visible = false;
    this.follow = 0;
    MainCityTalkItem.CACHE_POOL.giveBack(this);
  }
}
