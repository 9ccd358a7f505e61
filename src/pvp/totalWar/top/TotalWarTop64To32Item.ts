/*
 * Draws one match as a row: both players with their likes and verdicts, a caption and a mark. The
 * list supplies the caption and says whether likes are offered, so the same row serves the first
 * round and the record of fought matches.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { verdictOf } from '../../shared/PlaybackResultView';
import type { TotalWarGroupVo } from '../data/records';
import type { TotalWarTopPlayerHead } from '../main/TotalWarTopPlayerHead';
import type { BattleMark } from './BattleMark';
import type { LikeBadge } from './LikeBadge';

export interface MatchLine {
  readonly match: TotalWarGroupVo;
  readonly caption: string;
  readonly takesLikes: boolean;
}

/** A match as a row of a list. */
export class TotalWarTop64To32Item extends BaseItemRenderer<MatchLine> {
  gIndex: Label;
  gHead1: TotalWarTopPlayerHead;
  gHead2: TotalWarTopPlayerHead;
  gTxtName1: Label;
  gTxtName2: Label;
  gGroupLike1: LikeBadge;
  gGroupLike2: LikeBadge;
  gImgResult1: Image;
  gImgResult2: Image;
  gMark: BattleMark;

  /**
   * The width comes from the list, since the page uses rows of 608 and the record panel rows of
   * 564.
   */
  constructor(width: number) {
    super('skins.totalWarTop64To32Item');
    this.width = width;
    // The row shows the names with their servers itself, since it has more room than the heads.
    this.gHead1.gTxtName.visible = this.gHead2.gTxtName.visible = false;
  }

  protected override drawRow(line: MatchLine): void {
    const { match, caption, takesLikes } = line;
    const { winner, season, zoneId: battleZone, battleId } = match;
    this.gIndex.text = caption;
    for (const [side, player] of [
      [1, match.attackPlayer],
      [2, match.defencePlayer],
    ] as const) {
      this[`gHead${side}`].data = player;
      this[`gTxtName${side}`].text = player.playerInfo.face.playerName;
      // Given null, the badge hides itself.
      this[`gGroupLike${side}`].show(takesLikes ? player : null);
      // Without a winner both verdicts stay hidden. The next line compares by identity, so winner
      // has to be the same object as one of the two players; an equal copy would count as a loss
      // for both.
      this[`gImgResult${side}`].visible = !!winner;
      this[`gImgResult${side}`].source = verdictOf(winner === player);
    }
    this.gMark.show(match, () =>
      this.appDispatcher(EventName.SEND_TOTAL_WAR_BATTLE_ZONE_INFO, { season, battleZone, battleIdList: [battleId] }),
    );
  }
}
