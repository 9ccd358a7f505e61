/*
 * Holds what the client knows of the player's tower: passed floors, attempts, stage awards and
 * ranking, besides two configuration tables. The update methods overwrite this state from server
 * messages, and the windows read it through the single instance. A stage award row reaches back to
 * that instance for its state, so the state follows passFloor and stageStates and is not stored in
 * the row.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { fillFrom } from '#core/wire/values';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { StageAwardState } from '../stage/awardRows';
import type {
  M_THOUSAND_FLOORS_TOWER_MY_INFO,
  M_THOUSAND_FLOORS_TOWER_RANK,
  ThousandFloorsTowerRankMsgVo,
} from './messages';

class ThousandFloorsTowerFloorAwardCfgVo {
  floor = 0;
  first_award: readonly AmountCell[] = [];
  award: readonly AmountCell[] = [];

  get firstAward() {
    return amountsOf(this.first_award);
  }
}

class ThousandFloorsTowerStageAwardCfgVo {
  stage = 0;
  pass_num = 0;
  award: readonly AmountCell[] = [];

  /**
   * A stage counts as locked until enough floors are passed, whatever the server's entry says:
   * with pass_num 10 and passFloor 9 it is LOCKED. A missing entry and an entry of 0 are both
   * falsy and also end as LOCKED.
   */
  get state(): number {
    const { passFloor, stageStates } = ThousandFloorsTowerManager.getInstance();
    return (this.pass_num <= passFloor && stageStates.get(this.stage)) || StageAwardState.LOCKED;
  }
}

type ThousandFloorsTowerRankVo = ThousandFloorsTowerRankMsgVo;

export class ThousandFloorsTowerManager extends Manager {
  readonly floors = new ConfigTable(ThousandFloorsTowerFloorAwardCfgVo, 'floor');
  readonly stageAwards = new ConfigTable(ThousandFloorsTowerStageAwardCfgVo, 'stage');
  /** The state of each stage award, by the server's last message. */
  readonly stageStates = new Map<number, number>();
  passFloor = 0;
  maxFloor = 0;
  remainTimes = 0;
  maxTimes = 0;
  buyTimes = 0;
  maxBuyTimes = 0;
  /** Null until the server has sent one. */
  rankList: readonly ThousandFloorsTowerRankVo[] | null = null;
  myRank = 0;
  myRankPassFloor = 0;
  /**
   * Read by the fight mode in register.ts at the moment a win is shown.
   */
  fightSuccessVo: ComFightSuccessVo | null = null;

  /**
   * How many attempts can still be bought: with a maximum of 5 and 2 bought, 3 remain.
   */
  get remainBuyTimes(): number {
    return this.maxBuyTimes - this.buyTimes;
  }

  getFloorCfg(floor: number): ThousandFloorsTowerFloorAwardCfgVo | null {
    return this.floors.get(floor);
  }

  /**
   * Goes through the `state` getter of the rows, so an award counts only if its floors are passed
   * too.
   */
  checkHasStageAward(): boolean {
    return this.stageAwards.all().some(({ state }) => state === StageAwardState.READY);
  }

  isShowBubble(): boolean {
    return this.checkHasStageAward();
  }

  updateMyInfo(info: M_THOUSAND_FLOORS_TOWER_MY_INFO): void {
    fillFrom(this, info);
    // The map is emptied first, so that a stage absent from the new message does not keep its old
    // state.
    this.stageStates.clear();
    for (const { stage, state } of info.stageAwardList) this.stageStates.set(stage.value, state.value);
  }

  updateRank({ rankList, myRank, myFloor }: M_THOUSAND_FLOORS_TOWER_RANK): void {
    this.rankList = rankList;
    this.myRank = myRank.value;
    this.myRankPassFloor = myFloor.value;
  }
}
