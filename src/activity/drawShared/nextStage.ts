import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { ClaimState } from '../shared/ClaimState';
import type { RaceStage } from '../shared/race/StageBar';

export function claimStateFor(isTaken: boolean, isReached: boolean): ClaimState {
  if (isTaken) return ClaimState.TAKEN;
  return isReached ? ClaimState.READY : ClaimState.LOCKED;
}

interface StageParts {
  readonly gStage: PropGrid;
  readonly gProgress: ProgressBar;
  readonly gTxtProgress: Label;
}

/**
 * Shows the first stage that isn't claimed, or the last one with a tick if all are. A tap claims a stage that is ready.
 */
export function showNextStage(
  { gStage, gProgress, gTxtProgress }: StageParts,
  stages: readonly RaceStage[],
  drawn: number,
  claim: (id: number) => void,
): void {
  const stage = stages.find(({ state }) => state !== ClaimState.TAKEN) ?? stages[stages.length - 1];
  if (!stage) return;
  const { id, need, awards, state } = stage;
  gProgress.maximum = need;
  gProgress.value = drawn;
  gTxtProgress.text = `${drawn}/${need}`;
  gStage.reset();
  gStage.setData(awards[0].tid, awards[0].count);
  if (state === ClaimState.TAKEN) gStage.showGouMark2();
  if (state !== ClaimState.READY) return;
  gStage.addBubble();
  gStage.setCallBack(() => claim(id));
}
