/*
 * Plays a duel in one of two slots beside the city. Both sides appear at once, walk to their
 * stands at the same time and strike without waiting for each other. After the outcome, the video
 * stays for the last share of its time and then hands itself back.
 */
import { tween } from '#engine/time/tween';
import type { ZhengbaBattleCityReportVo } from '../../data/battleRecords';
import type { ZhengbaBattlePosCfgVo } from '../../data/configs';
import { ZhengbaArmyOpType, ZhengbaCityBattleVideoType } from '../../data/constants';
import { ZhengbaManager } from '../../data/ZhengbaManager';
import { ZhengbaUtil } from '../../data/ZhengbaUtil';
import { type Stand, ZhengbaCityBattleBaseVideo } from './ZhengbaCityBattleBaseVideo';

const TEXT_WON = 1020054;
const TEXT_LOST = 1020055;
/** How far the two names are moved apart, since they are wider than the distance between the fighters. */
const HEADS_APART = 22;

/** One duel beside a city. */
export class ZhengbaSinglePickVideo extends ZhengbaCityBattleBaseVideo {
  readonly videoType = ZhengbaCityBattleVideoType.SINGLE_PICK;

  /** Frees the place for the next duel, even if this one was interrupted. */
  override reset(): void {
    this.battles.resetSinglePickIndex(this.gCityId, this.index);
    super.reset();
  }

  protected takeReport(): ZhengbaBattleCityReportVo | null {
    return this.battles.popSinglePickReport(this.gCityId);
  }

  /**
   * Any index other than 1 takes the second slot, so index 2 reads singleAttackPos2 and
   * singleGuardPos2.
   */
  protected standsOf(positions: ZhengbaBattlePosCfgVo): [Stand, Stand] {
    const slot = this.index === 1 ? 1 : 2;
    return [
      { points: positions[`singleAttackPos${slot}`], lift: 50 },
      { points: positions[`singleGuardPos${slot}`], lift: 50 },
    ];
  }

  protected begin(): void {
    for (const [unit] of this.sides) {
      // A positive pivot shifts the drawing to the left, so the attacker's name moves 22 to the
      // left and the defender's 22 to the right.
      unit.head.gGroupView.pivot.x = unit.isAtker ? HEADS_APART : -HEADS_APART;
      unit.show();
      // With false, the defender strikes on arrival too, and neither unit schedules a second blow.
      unit.moveTo(this.timeOf('move'), false);
    }
  }

  protected finish(): void {
    // The wait runs on the video itself, so reset can cancel it.
    tween(this).wait(this.timeOf('dead')).call(this.handBack);
  }

  /**
   * The text for a victory takes one value, the city's name joined with the task; the one for a
   * defeat takes none.
   */
  protected verdict(isAttacker: boolean, hasWon: boolean): [number, ...string[]] {
    const task = ZhengbaUtil.getStateStr(isAttacker ? ZhengbaArmyOpType.ATTACK : ZhengbaArmyOpType.DEFEND);
    return hasWon ? [TEXT_WON, ZhengbaManager.getInstance().getCityCfgNameById(this.gCityId) + task] : [TEXT_LOST];
  }
}
