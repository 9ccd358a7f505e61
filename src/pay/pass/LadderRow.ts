import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { filledPart } from '#activity/shared/race/StageBar';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { PropRow } from '#ui/item/PropRow';
import { Claimed, type LadderManager, type Level } from './LadderManager';
import type { LadderMarker } from './LadderMarker';

const TEXT_FREE = 7729600;
/** Between the awards and the button. */
const MARGIN = 12;
/** From one row to the next. */
const PITCH = 142;

/**
 * A level with its two rewards, and its piece of the bar that runs down beside the list. Each row draws its own, so the
 * marks agree with the bar however unevenly the levels lie.
 */
export abstract class LadderRow<Row extends Level = Level> extends ClaimRow<Row> {
  gImgGroove: Image;
  gImgFilling: Image;
  gMarkerHolder: Group;
  gSeniorAwards: PropRow;
  gImgLock: Image;
  gImgFreeTaken: Image;

  constructor(
    private readonly pass: LadderManager<Row>,
    private readonly gMarker: LadderMarker,
  ) {
    super('skins.LadderRow');
    // With its items it is as much to prepare for drawing as a line of a bag.
    this.isRenderGroup = true;
    this.gMarkerHolder.addChild(gMarker);
  }

  protected abstract claim(level: Row): void;

  /** Offers the advanced pass. */
  protected abstract advance(): void;

  protected override drawRow(level: Row): void {
    super.drawRow(level);
    const { pass } = this;
    this.gImgLock.visible = !pass.isAdvanced;
    this.gImgFreeTaken.visible = pass.claimedOf(level) === Claimed.FREE;
    this.gMarker.show(level.need, pass.points >= level.need);
    this.drawBar(level);
  }

  protected describe(level: Row): Claim {
    const { pass } = this;
    const isHalfTaken = pass.claimedOf(level) === Claimed.FREE;
    return {
      title: LanguageUtil.getLanguage(TEXT_FREE),
      awards: level.awardList,
      state: pass.stateOf(level),
      claim: () => this.claim(level),
      go: isHalfTaken ? () => this.advance() : undefined,
    };
  }

  protected override showAwards(awards: Row['awardList']): void {
    const { gAwards, gSeniorAwards, gBtnGet } = this;
    gAwards.fit(awards, gSeniorAwards.x - gAwards.x, 'small');
    gSeniorAwards.fit(this.data.seniorAwardList, gBtnGet.x - gSeniorAwards.x - MARGIN, 'small');
  }

  /** The mark is in the middle of the row, and half of the way to either neighbour belongs to it. */
  private drawBar({ need }: Row): void {
    const { levels, points } = this.pass;
    const before = levels[this.itemIndex - 1];
    const next = levels[this.itemIndex + 1];
    const top = before ? (before.need + need) / 2 : 0;
    const part = next
      ? filledPart(points, [top, need, (need + next.need) / 2], [0, 0.5, 1])
      : filledPart(points, [top, need], [0, 0.5]);
    this.gImgGroove.height = next ? PITCH : PITCH / 2;
    this.gImgFilling.height = part * PITCH;
  }
}
