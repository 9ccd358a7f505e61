/*
 * Draws one entry of a ranking as a row and opens the player's card on a tap. The portrait grid is
 * made once in `configUI`, and `drawRow` then gives it new data for each entry that has a
 * `headId`. `nameX` decides where the name starts, and is exported so that the heading of the
 * names can be aligned with the rows.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import type { EngineImage } from '#engine/ui/EngineImage';
import { RoleManager } from '#player/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { Label } from '#ui/text/Label';
import type { RankEntry } from './RankEntry';
import { type RankPlace, showBanner } from './RankPlace';

const NAME_Y = { aboveNote: 26, alone: 42 };
/** The free width between the name and the value. */
const GAP = 12;

/** Where the names begin, and also their heading. */
export const NAME_X = { besideHead: 196, alone: 104 };

/**
 * A `headId` of 0 still counts as a portrait, but an empty `crest` counts as none: `{ headId: 0 }`
 * gives 196, and an entry with neither gives 104.
 */
export const nameX = ({ headId, crest }: RankEntry): number =>
  headId === undefined && !crest ? NAME_X.alone : NAME_X.besideHead;

/** The row for any ranking. It is 108 high; the parent sets the width. */
export class RankRow extends BaseItemRenderer<RankEntry> {
  gImgBg: EngineImage;
  gImgBanner: EngineImage;
  gPlace: RankPlace;
  gGroupHead: Group;
  gImgCrest: EngineImage;
  gTxtName: Label;
  gTxtNote: Label;
  gTxtValue: Label;
  private gHead: HeadGrid;

  constructor(width = 604) {
    super('skins.RankRow');
    this.width = width;
  }

  protected override configUI(): void {
    this.gHead = this.gGroupHead.addChild(new HeadGrid());
    this.onTap(this, this.showCard);
  }

  protected override drawRow(entry: RankEntry): void {
    const { place, headId, crest = '', note = '' } = entry;
    const isOwn = entry.playerId === RoleManager.selfPlayerVo.userId;
    this.gImgBg.source = isOwn ? 'chart_json.chart_row_own_png' : 'chart_json.chart_row_png';
    showBanner(this.gImgBanner, place);
    this.gPlace.place = place;
    this.gGroupHead.visible = headId !== undefined;
    if (headId !== undefined) {
      // An entry with `headId` 0 gets portrait 1.
      this.gHead.setData(
        headId || 1,
        entry.vipLevel,
        entry.camp,
        entry.headFrameId,
        entry.level,
        false,
        entry.campStyle,
      );
    }
    this.gImgCrest.visible = headId === undefined && crest !== '';
    if (this.gImgCrest.visible) this.gImgCrest.source = crest;
    this.gTxtName.text = entry.name;
    this.gTxtName.x = this.gTxtNote.x = nameX(entry);
    this.gTxtName.y = note ? NAME_Y.aboveNote : NAME_Y.alone;
    this.gTxtNote.htmlText = note;
    this.gTxtValue.htmlText = entry.value;
    // `textWidth` depends on the value's text, so it is read after `htmlText` is set. With a width
    // of 604, a name at 196, a value 100 wide and a right anchor of 20, the name gets 604 - 196 -
    // 100 - 20 - 12 = 276.
    const { textWidth, anchors } = this.gTxtValue;
    this.gTxtName.width = this.width - this.gTxtName.x - textWidth - (anchors?.right ?? 0) - GAP;
  }

  protected showCard(): void {
    const { playerId, isNameless } = this.data;
    if (playerId && !isNameless) this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, playerId);
  }
}
