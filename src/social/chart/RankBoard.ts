import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import type { OwnRankStrip } from './OwnRankStrip';
import type { RankEntry } from './RankEntry';
import { NAME_X, nameX, RankRow } from './RankRow';

const TEXT_EMPTY = 7607203;
const TEXT_WAITING = 7607204;
const LIST_TOP = 46;
const STRIP_ROOM = 72;
const HINT_WIDTH = 322;

interface Extras {
  /** The heading of the column with the values. */
  readonly heading?: string;
  /** The player's own place, if his row isn't among the entries. */
  readonly ownPlace?: number;
  readonly ownValue?: string;
  /** Replaces the usual text about the player's place. */
  readonly ownWords?: string;
  /** The text that is shown if there are no rows. */
  readonly hint?: string;
}

/** The arguments for `RankBoard.show`. */
export type Ranking = Parameters<RankBoard['show']>;

/** A whole ranking with headings, rows and the player's own place. Set its width and height before the first `show`. */
export class RankBoard extends BaseContainer {
  gTxtNames: Label;
  gTxtHeading: Label;
  gOwn: OwnRankStrip;
  /** The class for rows, if not the usual one. Set it before the first `show`. */
  Row?: typeof RankRow;
  private gList?: LumScroller;

  constructor() {
    super('skins.RankBoard');
  }

  /** `entries` is null until the server has answered. The list then starts at the top. */
  show(entries: readonly RankEntry[] | null, extras: Extras = {}): void {
    const { heading = '', ownPlace, ownValue, ownWords, hint } = extras;
    const own = entries?.find(({ playerId }) => playerId === RoleManager.selfPlayerVo.userId);
    this.gList ??= this.makeList();
    this.gList.updateData(entries ?? [], !this.gList.dataProvider.length);
    this.gTxtNames.x = entries?.length ? Math.max(...entries.map(nameX)) : NAME_X.besideHead;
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
