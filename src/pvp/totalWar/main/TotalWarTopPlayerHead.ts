/*
 * Draws one player's head and name, or a placeholder, and opens his details on a tap. The whole
 * record goes out with the event, together with the `type` given to the constructor, so the
 * receiver can tell where the tap came from.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import type { PvpHead } from '../../shared/PvpHead';
import { TotalWarPlayerInfoShowType, type TotalWarPlayerVo } from '../data/records';

/** A player in a bracket or on the glory page, 108 × 120. Without a player, an empty place is shown. */
export class TotalWarTopPlayerHead extends BaseItemRenderer<TotalWarPlayerVo | null> {
  gHead: PvpHead;
  gImgUnknown: Image;
  gTxtName: Label;

  constructor(type: number = TotalWarPlayerInfoShowType.TOP_MATCH_STAGE) {
    super('skins.totalWarTopPlayerHead');
    this.onTap(this.gHead, () => {
      if (this.data) this.appDispatcher(EventName.OPEN_TOTAL_WAR_PLAYER_INFO_PANEL, { data: this.data, type });
    });
  }

  protected override drawRow(player: TotalWarPlayerVo | null): void {
    // A missing player and one whose `isKnown` is false look the same: the head is hidden, which
    // also leaves nothing to tap.
    const known = player?.playerInfo.isKnown ? player.playerInfo : null;
    this.gHead.visible = !!known;
    this.gImgUnknown.visible = !known;
    this.gTxtName.text = known?.name ?? '';
    if (known) this.gHead.show(known.face);
  }
}
