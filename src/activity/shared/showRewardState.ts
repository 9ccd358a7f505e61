import type { PropGrid } from '#ui/item/PropGrid';
import { ClaimState } from './ClaimState';

/** Marks a reward's cell as claimable or claimed. If the reward can be claimed, a tap calls `claim`. */
export function showRewardState(cell: PropGrid, state: ClaimState, claim: () => void): void {
  const isReady = state === ClaimState.READY;
  cell.setCallBack(isReady ? claim : null);
  if (isReady) cell.showCanGetIcon();
  else cell.hideCanGetIcon();
  if (state === ClaimState.TAKEN) cell.showGouMark2();
  else cell.hideGouMark3();
}
