import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import type { OwnRankStrip } from './OwnRankStrip';
import type { RankEntry } from './RankEntry';
import { RankRow } from './RankRow';

const TEXT_EMPTY = 7607203;
const TEXT_WAITING = 7607204;
const LIST_TOP = 46;
const STRIP_ROOM = 72;
const HINT_WIDTH = 322;

interface Extras {
  /** Names the column of values. */
  readonly heading?: string;
  /** For a player whose row isn't among the entries. */
  readonly ownPlace?: number;
  readonly ownValue?: string;
  /** Says where the player stands, if not in the usual words. */
  readonly ownWords?: string;
  /** Why there are no rows. */
  readonly hint?: string;
}

/** A whole ranking: headings, rows and the player's own place. Give it its width and height before the first `show`. */
export class RankBoard extends BaseContainer {
  gTxtHeading: Label;
  gOwn: OwnRankStrip;
  /** A row of the ranking's own, set before the first `show`. */
  Row?: typeof RankRow;
  private gList?: LumScroller;

  constructor() {
    super('skins.RankBoard');
  }

  /** Null while the server's answer is on its way; the rows that follow it begin at the top. */
  show(entries: readonly RankEntry[] | null, { heading = '', ownPlace, ownValue, ownWords, hint }: Extras = {}): void {
    const own = entries?.find(({ playerId }) => playerId === RoleManager.selfPlayerVo.userId);
    this.gList ??= this.makeList();
    this.gList.updateData(entries ?? [], !this.gList.dataProvider.length);
    this.gTxtHeading.text = heading;
    this.gOwn.visible = entries !== null;
    this.gOwn.show(ownPlace ?? own?.place ?? 0, ownValue ?? own?.value, ownWords);
    if (entries?.length) BeautyTipsManager.hiddenTips(this);
    else {
      const words = hint ?? LanguageUtil.getLanguage(entries ? TEXT_EMPTY : TEXT_WAITING);
      BeautyTipsManager.showTips(this, words, (this.width - HINT_WIDTH) / 2, Math.max(LIST_TOP, this.height / 2 - 230));
    }
  }

  private makeList(): LumScroller {
    const { width, Row = RankRow } = this;
    const list = this.addChild(new LumScroller(() => new Row(width), width, 0, 0, 6));
    list.scrollPolicyH = 'off';
    list.anchors = { top: LIST_TOP, bottom: STRIP_ROOM };
    return list;
  }
}
