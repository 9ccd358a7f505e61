import type { PropGrid } from './PropGrid';

const CLAIMABLE = 1;
const CLAIMED = 2;

/**
 * Shows whether a reward can be claimed (`state` 1) or has been claimed (2). If it can be claimed, a tap calls `claim`.
 */
export function showRewardState(cell: PropGrid, state: number, claim: () => void): void {
  cell.setCallBack(state === CLAIMABLE ? claim : null);
  if (state === CLAIMABLE) cell.showCanGetIcon();
  else cell.hideCanGetIcon();
  if (state === CLAIMED) cell.showGouMark2();
  else cell.hideGouMark3();
}
