import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameUtil } from '#core/util/GameUtil';
import { Engine } from '#engine/Engine';
import { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { awaitPictures, setDrawn } from '#engine/ui/pictures';
import { Label } from '../text/Label';
import { UIManager } from '../widget/UIManager';
import type { PopPanel } from './PopPanel';

const TEXT_LOADING = 8;
/** Milliseconds after which a window comes without the pictures that it lacks. */
const PATIENCE = 2000;
/** Milliseconds after which a sign says what the player waits for. */
const SIGN_AFTER = 300;
const SIGN = { width: 260, height: 72, size: 24, color: 0xede2d1 };

/** Windows come with their pictures, and not as texts on black that are painted over bit by bit. */
export class PictureWait {
  private readonly since = new Map<PopPanel, number>();
  /** It keeps fingers off windows that nobody sees yet. */
  private readonly shield = new Group();
  private sign: Group | null = null;
  /** Windows that nobody has asked for, with what takes them away again. */
  private readonly unasked = new Map<PopPanel, () => void>();

  /** `onShown` hears of windows that had to wait. */
  constructor(private readonly onShown: () => void) {
    this.shield.touchEnabled = true;
    this.shield.touchArea = true;
  }

  /**
   * The window has just come onto the stage. With `makeWay` it comes by itself: until it is there the player goes on
   * with what he sees, and his next touch calls that.
   */
  begin(window: PopPanel, makeWay: (() => void) | null): void {
    if (this.since.has(window) || !awaitPictures(window)) return;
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

  /** Whether touches go past it, to what the player still sees. */
  isUnasked(window: PopPanel): boolean {
    return this.unasked.has(window);
  }

  /** The window is there, or gone. */
  end(window: PopPanel): void {
    if (!this.since.delete(window)) return;
    setDrawn(window, true);
    const makeWay = this.unasked.get(window);
    if (makeWay) Engine.getInstance().stage.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, makeWay, this);
    this.unasked.delete(window);
    if (!this.since.size) Clock.getInstance().removeFrame(this.look, this);
    // Those that come by themselves need no shield.
    if (this.since.size === this.unasked.size) {
      this.shield.removeFromParent();
      this.sign?.removeFromParent();
    }
    this.onShown();
  }

  private look(): void {
    const { now } = Clock.getInstance();
    for (const [window, since] of this.since) {
      if (now - since >= PATIENCE || !window.stage || !awaitPictures(window)) this.end(window);
      else if (now - since >= SIGN_AFTER && !this.unasked.has(window) && !this.sign?.parent) {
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
