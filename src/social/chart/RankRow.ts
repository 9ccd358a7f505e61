import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import type { EngineImage } from '#engine/ui/EngineImage';
import { RoleManager } from '#player/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { Label } from '#ui/text/Label';
import type { RankEntry } from './RankEntry';
import { type RankPlace, showBanner } from './RankPlace';

const NAME_X = { besideHead: 196, alone: 104 };
const NAME_Y = { aboveNote: 26, alone: 42 };
/** The free width on both sides of the value. */
const VALUE_MARGINS = 36;

/** The row for any ranking. It is 108 high; the parent sets the width. */
export class RankRow extends BaseItemRenderer<RankEntry> {
  gImgBg: EngineImage;
  gImgBanner: EngineImage;
  gPlace: RankPlace;
  gGroupHead: Group;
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
    const { place, headId, note = '' } = entry;
    const isOwn = entry.playerId === RoleManager.selfPlayerVo.userId;
    this.gImgBg.source = isOwn ? 'chart_json.chart_row_own_png' : 'chart_json.chart_row_png';
    showBanner(this.gImgBanner, place);
    this.gPlace.place = place;
    this.gGroupHead.visible = headId !== undefined;
    if (headId !== undefined) {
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
    this.gTxtName.text = entry.name;
    this.gTxtName.x = this.gTxtNote.x = headId === undefined ? NAME_X.alone : NAME_X.besideHead;
    this.gTxtName.y = note ? NAME_Y.aboveNote : NAME_Y.alone;
    this.gTxtNote.htmlText = note;
    this.gTxtValue.htmlText = entry.value;
    this.gTxtName.width = this.width - this.gTxtName.x - this.gTxtValue.textWidth - VALUE_MARGINS;
  }

  protected showCard(): void {
    const { playerId, isNameless } = this.data;
    if (playerId && !isNameless) this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, playerId);
  }
}
