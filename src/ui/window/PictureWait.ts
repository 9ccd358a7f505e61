import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameUtil } from '#core/util/GameUtil';
import { NOTICING } from '#core/wire/orders';
import { Engine } from '#engine/Engine';
import { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { awaitPictures, setDrawn } from '#engine/ui/pictures';
import { Label } from '../text/Label';
import { UIManager } from '../widget/UIManager';
import type { PopPanel } from './PopPanel';

const TEXT_LOADING = 8;
/** After this many milliseconds, a window is shown even if some of its pictures aren't loaded. */
const PATIENCE = 2000;
/** After this many milliseconds, a text tells the player that the window is being loaded. */
const SIGN_AFTER = 300;
const SIGN = { width: 260, height: 72, size: 24, color: 0xede2d1 };

/**
 * Keeps a new window invisible until its pictures are loaded. Otherwise the player would see texts on a black
 * background, and then one picture after the other.
 */
export class PictureWait {
  private readonly since = new Map<PopPanel, number>();
  /** Takes the touches while a window is still invisible. */
  private readonly shield = new Group();
  private sign: Group | null = null;
  /** The windows that the player hasn't opened himself, with the functions that close them again. */
  private readonly unasked = new Map<PopPanel, () => void>();

  /** `onShown` runs each time a window that had to wait is shown or closed. */
  constructor(private readonly onShown: () => void) {
    this.shield.touchEnabled = true;
    this.shield.touchArea = true;
  }

  /**
   * Call this when a window has come onto the stage. If the player hasn't opened it himself, pass `makeWay`. Then he
   * can still use what he sees, and his next touch calls `makeWay`, which closes the window again.
   */
  begin(window: PopPanel, makeWay: (() => void) | null): void {
    if (this.since.has(window)) return;
    if (!awaitPictures(window)) {
      if (makeWay) Engine.getInstance().surprise(NOTICING);
      return;
    }
    if (!this.since.size) Clock.getInstance().addFrame(this.look, this);
    this.since.set(window, Clock.getInstance().now);
    setDrawn(window, false);
    if (makeWay) {
      this.unasked.set(window, makeWay);
      Engine.getInstance().stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, makeWay, this);
      return;
    }
    this.shield.width = GameUtil.stageWidth;
    this.shield.height = GameUtil.stageHeight;
    window.parent?.addChild(this.shield);
  }

  has(window: PopPanel): boolean {
    return this.since.has(window);
  }

  /** Whether the window waits and the player hasn't opened it himself. Then touches go through it. */
  isUnasked(window: PopPanel): boolean {
    return this.unasked.has(window);
  }

  /** Call this when the window can be shown, or when it is closed. */
  end(window: PopPanel): void {
    if (!this.since.delete(window)) return;
    setDrawn(window, true);
    const makeWay = this.unasked.get(window);
    if (makeWay) Engine.getInstance().stage.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, makeWay, this);
    this.unasked.delete(window);
    if (!this.since.size) Clock.getInstance().removeFrame(this.look, this);
    // Windows that the player hasn't opened himself need no shield.
    if (this.since.size === this.unasked.size) {
      this.shield.removeFromParent();
      this.sign?.removeFromParent();
    }
    this.onShown();
  }

  private look(): void {
    const { now } = Clock.getInstance();
    for (const [window, since] of this.since) {
      if (now - since >= PATIENCE || !window.stage || !awaitPictures(window)) {
        if (this.unasked.has(window)) Engine.getInstance().surprise(NOTICING);
        this.end(window);
      } else if (now - since >= SIGN_AFTER && !this.unasked.has(window) && !this.sign?.parent) {
        this.sign ??= makeSign();
        this.shield.addChild(this.sign);
      }
    }
  }
}

function makeSign(): Group {
  const sign = new Group();
  sign.anchors = { horizontalCenter: 0, verticalCenter: 0 };
  sign.addChild(UIManager.creatBlackBg(null, SIGN.width, SIGN.height, 0.7));
  const label = sign.addChild(new Label(`${LanguageUtil.getStaticLanguage(TEXT_LOADING)}…`));
  label.size = SIGN.size;
  label.textColor = SIGN.color;
  label.anchors = { horizontalCenter: 0, verticalCenter: 0 };
  return sign;
}
