import { HeadGrid } from '#ui/head/HeadGrid';
import type { Face } from './Combatant';

/** A player's head cell as a part of a skin, 100 × 115. */
export class PvpHead extends HeadGrid {
  show({ headPic, vipLv, camp, headFrame, lv, campStyle }: Face, isTeamLeader = false): void {
    this.setData(headPic, vipLv, camp, headFrame, lv, isTeamLeader, campStyle);
  }
}
