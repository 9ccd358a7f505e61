import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '../button/SimpleButton';
import { type PropLike, PropRow } from '../item/PropRow';
import { type RewardCallBack, RewardPanel } from './RewardPanel';
import { inRewardOrder } from './rewardOrder';

const TEXT_OK = 50108;
const PER_LINE = 4;
const LINE_HEIGHT = 125;
const LINE_PITCH = 151;
const MOST_HEIGHT = 355;
const LINES_IN_SIGHT = 4;
const CELL_PITCH = 143;

/** A large panel for many rewards. The player closes it with a button. */
export class GetRewardTipsPanel2 extends RewardPanel {
  gImgBgL: Image;
  gImgBgR: Image;
  gBtnOk: SimpleButton;
  /** The content of the scroller. It is as high as all lines together. */
  gLines: Group;
  private items: readonly PropLike[] = [];
  /**
   * There can be hundreds of rewards, so there are rows only for the visible lines. A row that is scrolled out of view
   * is used again for the next line.
   */
  private readonly rows = Array.from({ length: LINES_IN_SIGHT }, () => ({
    view: new PropRow(),
    line: -1,
    items: [] as readonly PropLike[],
  }));

  constructor() {
    super('skins.getRewardTipsPanel2');
    this.gBtnOk.label = LanguageUtil.getLanguage(TEXT_OK);
    this.gBtnOk.labelSize = 28;
    this.gBtnOk.addEventListener(EngineTouchEvent.TOUCH_TAP, this.close, this);
    this.gScroll.addEventListener(EngineEvent.CHANGE, this.showLines, this);
    for (const { view } of this.rows) {
      view.named = true;
      // Each row is a render group, so that a new line doesn't make the engine prepare the other lines again.
      view.isRenderGroup = true;
      view.pitchX = CELL_PITCH;
      this.gLines.addChild(view);
    }
  }

  static getInstance(): GetRewardTipsPanel2 {
    return single(GetRewardTipsPanel2);
  }

  /** Shows items. The callback runs shortly after the player has closed the panel. */
  show(items: readonly PropLike[], callBack: RewardCallBack = null, owner: unknown = null): void {
    this.present(() => this.fill(inRewardOrder(items)), callBack, owner);
  }

  showByTid(tids: readonly number[], callBack: RewardCallBack = null, owner: unknown = null): void {
    const items = tids.map((tid) => ({ tid, count: 0 }));
    this.show(items, callBack, owner);
  }

  private fill(items: readonly PropLike[]): void {
    this.items = items;
    for (const row of this.rows) row.line = -1;
    this.showLines();
    const lines = Math.ceil(items.length / PER_LINE);
    this.gLines.height = LINE_HEIGHT + (lines - 1) * LINE_PITCH;
    this.gScroll.height = Math.min(LINE_HEIGHT + (lines - 1) * LINE_PITCH, MOST_HEIGHT);
    const bottom = this.gScroll.y + this.gScroll.height;
    this.gBtnOk.y = bottom + 30;
    this.gImgBgL.height = bottom + 131;
    this.gImgBgR.height = bottom + 131;
    this.setSize(640, bottom + 131);
  }

  private showLines(): void {
    const { scrollV } = this.gScroll;
    const first = Math.max(0, Math.floor(scrollV / LINE_PITCH));
    for (let line = first; line < first + LINES_IN_SIGHT; line++) {
      const row = this.rows[line % LINES_IN_SIGHT];
      if (row.line !== line) {
        row.line = line;
        row.items = this.items.slice(line * PER_LINE, (line + 1) * PER_LINE);
        row.view.y = line * LINE_PITCH;
      }
      // The next line, which can't be seen yet, gets only one cell in each call. To fill the whole line at once would
      // take longer than a frame.
      const isSeen = line * LINE_PITCH < scrollV + MOST_HEIGHT;
      while (!row.view.swapNext(row.items) && isSeen);
    }
  }
}
