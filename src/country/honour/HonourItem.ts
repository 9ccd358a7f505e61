/*
 * Draws one row of a ranking with the place, the name, the counts and the award for the rank.
 * `drawRow` looks the award up by type and rank and keeps its item id in `awardTid`. The tap on
 * the picture reads that field only when it happens, so a row that is reused for another player
 * opens the right tips.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { TEXT_UNRANKED } from '#core/text/words';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import type { RankPlace } from '#social/chart/RankPlace';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { CountryManager } from '../nation/CountryManager';
import type { HonourRankVo } from '../nation/records';

/** The item that is the award for a rank if the table names no other. */
const MERIT = 100020;
const OWN = 0xffc90d;
const OTHER = 0xd6cead;

/**
 * Each row carries the kind of its ranking, because the award depends on the type as well as on
 * the rank.
 */
interface HonourRow extends HonourRankVo {
  readonly type: number;
}

/** A player in a ranking of honour. His rank is 0 if he isn't ranked. */
export class HonourItem extends BaseItemRenderer<HonourRow> {
  gPlace: RankPlace;
  gTxtUnranked: Label;
  gTxtName: Label;
  gTxtCount: Label;
  gTxtBoxes: Label;
  gTxtAward: Label;
  gImgBox: Image;
  gImgAward: Image;
  private awardTid: number;

  constructor() {
    super('skin.honourItem');
  }

  protected override configUI(): void {
    this.gTxtUnranked.textId = TEXT_UNRANKED;
    this.onTap(this.gImgBox, () => this.appDispatcher(EventName.OPEN_HONOUR_BOX));
    this.onTap(this.gImgAward, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: this.awardTid, count: 1 }),
    );
  }

  protected override drawRow(row: HonourRow): void {
    const { type, rank, playerId, playerName, killNum, boxNum } = row;
    // If the table has no award for this rank, the row shows `MERIT` with a count of 0. Each
    // default also applies on its own, when just one of the two fields is undefined.
    const { tid = MERIT, count = 0 } = CountryManager.getInstance().getAwardByTypeAndRank(type, rank)?.award ?? {};
    const textColor = playerId === RoleManager.selfPlayerVo.userId ? OWN : OTHER;
    this.gPlace.place = rank;
    this.gPlace.visible = rank > 0;
    this.gTxtUnranked.visible = !rank;
    Object.assign(this.gTxtName, { textColor, text: playerName });
    Object.assign(this.gTxtCount, { textColor, text: `${killNum}` });
    Object.assign(this.gTxtBoxes, { textColor, text: `${boxNum}` });
    Object.assign(this.gTxtAward, { textColor, text: `${count}` });
    this.awardTid = tid;
    this.gImgAward.loadByURL(iconUrlOf(tid));
  }
}
