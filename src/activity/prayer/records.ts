import type { PropBaseMsgVo } from '#items/prop/messages';
import { ClaimState, claimStateOf } from '../shared/ClaimState';
import { type M_GOD_EQUIP_PRAY_INFO, StageStatus } from './messages';

/** The prices of prayers. The table has a row for each type. */
export class GodEquipPrayCfgVo {
  /** The gold that replaces a missing item, for a single prayer and for ten. */
  costPrice1 = 0;
  costPrice2 = 0;
  /** How many prayers a day can be paid for with gold. */
  maxGoldTimes = 0;
}

/** A piece that the player can wish for. */
export class GodEquipPraySelectConfigVo {
  id = 0;
  /** The suit to which the piece belongs. */
  type = 0;
  tid = 0;
}

/** The reward for a number of prayers. */
interface GodEquipPrayStageVo {
  readonly id: number;
  readonly condition: number;
  readonly status: ClaimState;
  readonly rewardList: readonly PropBaseMsgVo[];
}

/** The player's progress with one type of prayer. */
export class GodEquipmentPrayInfoVo {
  type = 0;
  times = 0;
  allTime = 0;
  freeTimes = 0;
  daliyTimes = 0;
  needTimes = 0;
  wishList: readonly number[] = [];
  stateList: readonly GodEquipPrayStageVo[] = [];

  setData({ allTimes, times, freeTimes, ...more }: M_GOD_EQUIP_PRAY_INFO): void {
    Object.assign(this, { allTime: allTimes, times, freeTimes });
    this.type = more.type.value;
    this.daliyTimes = more.daliyTimes.value;
    this.needTimes = more.needTimes.value;
    this.wishList = more.wishList.map(({ value }) => value);
    this.stateList = more.stateList.map(({ id, condition, status, rewardList }) => ({
      id: id.value,
      condition,
      status: claimStateOf(status.value, [StageStatus.LOCKED, StageStatus.READY, StageStatus.TAKEN]),
      rewardList,
    }));
  }

  /** The next stage to reach, or the last one if all are reached. */
  get nextStage(): GodEquipPrayStageVo | undefined {
    return this.stateList.find(({ condition }) => condition > this.times) ?? this.stateList[this.stateList.length - 1];
  }

  get hasReward(): boolean {
    return this.stateList.some(({ status }) => status === ClaimState.READY);
  }
}
