/*
 * Holds the client's state of the camp battles together with the config of dungeons and stage
 * awards. `CampBattleController` writes the server's messages into it, and the windows read from
 * it. It sends no events, so whoever changes a field must announce the change.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { fillFrom } from '#core/wire/values';
import type { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import type { AmountCell } from '#items/prop/amounts';
import { StageAwardState } from '../stage/awardRows';
import type { CampBattleRankMsgVo, M_CAMP_BATTLE_INFO } from './messages';

/**
 * The ids of a camp share their thousands: dungeon 2003 has the number 2003 % 1000 = 3.
 */
const IDS_A_CAMP = 1000;

export class CampBattleConfigVo {
  id = 0;
  /** The dungeon's camp. */
  type = 0;
  /**
   * The dungeon that must be passed before this one; 0 if there is none.
   */
  pre_id = 0;
  first_award: readonly AmountCell[] = [];
  /** The award for a sweep. */
  award: readonly AmountCell[] = [];

  /** The dungeon's number within its camp. */
  get number(): number {
    return this.id % IDS_A_CAMP;
  }
}

class CampBattleStageAwardVo {
  id = 0;
  pass_num = 0;
  award: readonly AmountCell[] = [];

  /**
   * Looked up at each read, so a config row never holds an outdated state. An award whose state
   * the server has not sent counts as locked.
   */
  get receiveState(): number {
    return CampBattleManager.getInstance().stageStates.get(this.id) ?? StageAwardState.LOCKED;
  }
}

type CampBattleRankVo = CampBattleRankMsgVo;

export class CampBattleManager extends Manager {
  readonly dungeons = new ConfigTable(CampBattleConfigVo, 'id');
  readonly stageAwards = new ConfigTable(CampBattleStageAwardVo, 'id');
  readonly stageStates = new Map<number, number>();
  passed = new Set<number>();
  freeCount = 0;
  buyCount = 0;
  useCount = 0;
  maxBuyCount = 0;
  buyCost: readonly number[] = [];
  /** Null until the server has sent one. */
  rankList: readonly CampBattleRankVo[] | null = null;
  /** The player's rank; 0 if he has none. */
  myRank = 0;
  /** The camp to which a fight returns. */
  attackType = 1;
  fightSuccessVo: ComFightSuccessVo | null = null;

  get totalPassCount(): number {
    return this.passed.size;
  }

  get leftCount(): number {
    // With 5 free, 4 bought and 1 used, 8 are left.
    return this.freeCount + this.buyCount - this.useCount;
  }

  setInfo(info: M_CAMP_BATTLE_INFO): void {
    fillFrom(this, info);
    this.buyCost = info.buyCost;
    // The ids arrive wrapped in objects, which a set would compare by identity. They are unwrapped
    // so that `checkPass` can look for a plain number.
    this.passed = new Set(info.passIdList.map(({ value }) => value));
  }

  getConfigListByType(type: number): CampBattleConfigVo[] {
    return this.dungeons.all().filter((dungeon) => dungeon.type === type);
  }

  getConfigById(id: number): CampBattleConfigVo | null {
    return this.dungeons.get(id);
  }

  checkPass(id: number): boolean {
    return this.passed.has(id);
  }

  getStageAwardList(): CampBattleStageAwardVo[] {
    return this.stageAwards.all();
  }

  isShowBubble(): boolean {
    return [...this.stageStates.values()].includes(StageAwardState.READY);
  }
}
