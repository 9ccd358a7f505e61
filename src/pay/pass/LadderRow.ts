import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { filledPart } from '#activity/shared/race/StageBar';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { PropRow } from '#ui/item/PropRow';
import { Claimed, type LadderManager, type Level } from './LadderManager';
import type { LadderMarker } from './LadderMarker';

const TEXT_FREE = 7729600;
/** The distance from one row to the next. */
const PITCH = 142;

/**
 * A level with its two rewards. Each row also draws its own part of the progress bar beside the list, so that the marks
 * fit although the levels need different numbers of points.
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
    // The row has many parts because of its items. As a render group it scrolls without being prepared for drawing
    // again.
    this.isRenderGroup = true;
    this.gMarkerHolder.addChild(gMarker);
  }

  protected abstract claim(level: Row): void;

  /** Opens the window that sells the advanced pass. */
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
    this.gAwards.swap(awards);
    this.gSeniorAwards.swap(this.data.seniorAwardList);
  }

  /**
   * The mark is in the middle of the row. The row's part of the bar reaches half of the way to the levels before and
   * after.
   */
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
