import type { ClaimState } from '#activity/shared/ClaimState';
import { showRewardState } from '#activity/shared/showRewardState';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const TITLE = 318;
const BAR = { length: 455, first: 55, pitch: 100 };

/** The reward for a number of summons. */
interface SummonStage {
  readonly id: number;
  readonly condition: number;
  readonly status: ClaimState;
  readonly rewardList: readonly PropLike[];
}

/** The length of the bar. The rewards have equal distances on it, even if their conditions don't. */
export function stageBarValue(conditions: readonly number[], made: number): number {
  const next = conditions.findIndex((condition) => made < condition);
  if (next < 0) return BAR.length;
  if (next === 0) return (BAR.first * made) / conditions[0];
  const from = conditions[next - 1];
  return BAR.first + BAR.pitch * (next - 1 + (made - from) / (conditions[next] - from));
}

/** Shows the rewards for the number of summons along a bar. The skins of subclasses include `SummonStages`. */
export abstract class SummonStagePanel extends PopPanel {
  gRewards: PropRow;
  gGroupCounts: Group;
  gBar: ProgressBar;
  gTxtMade: Label;

  constructor(skinName: string) {
    super(skinName, Frame.DIALOG);
    this.setSize(588, 430);
    this.setSubImgTitle(TITLE);
    this.gBar.maximum = BAR.length;
  }

  protected abstract claim(id: number): void;

  /** `madeText` is markup. */
  protected showStages(all: readonly SummonStage[], made: number, madeText: string): void {
    const stages = all.slice(0, this.gGroupCounts.children.length);
    this.gRewards.show(
      stages.map(({ rewardList }) => rewardList[0] ?? { tid: 0, count: 0 }),
      (cell, at) => showRewardState(cell, stages[at].status, () => this.claim(stages[at].id)),
    );
    for (const [at, label] of this.gGroupCounts.children.entries())
      if (label instanceof Label) label.text = `${stages[at]?.condition ?? ''}`;
    this.gBar.value = stageBarValue(
      stages.map(({ condition }) => condition),
      made,
    );
    this.gTxtMade.htmlText = madeText;
  }
}
