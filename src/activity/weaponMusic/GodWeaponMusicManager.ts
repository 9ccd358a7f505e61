import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { ClaimState } from '../shared/ClaimState';
import type { RaceStage } from '../shared/race/StageBar';
import type {
  GodWeaponMusicStageCfgVo,
  M_GODWEAPON_MUSIC_CFG,
  M_GODWEAPON_MUSIC_GET_AWARD,
  M_GODWEAPON_MUSIC_INFO,
  M_GODWEAPON_MUSIC_TOTAL_SCORE,
} from './messages';

/**
 * The player scores points by collecting chips, with which a form of a god weapon is activated. The points open boxes.
 */
export class GodWeaponMusicManager extends Manager {
  godWeaponChangeId = 0;
  chipItemId = 0;
  chipScore = 0;
  totalScore = 0;
  private stages: readonly GodWeaponMusicStageCfgVo[] = [];
  private claimed: readonly number[] = [];

  /** Sorted by score, the highest first. */
  get stageList(): readonly RaceStage[] {
    return this.stages.map(({ id, num, awards }) => ({ id, need: num, awards, state: this.stateOf(id, num) }));
  }

  getStageVoById(id: number): RaceStage | undefined {
    return this.stageList.find((stage) => stage.id === id);
  }

  /** Whether a box can be opened. */
  isCanGet(): boolean {
    return this.stageList.some(({ state }) => state === ClaimState.READY);
  }

  onGodWeaponMusicCfgHandler({ changeId, chipItemId, score, stageList }: M_GODWEAPON_MUSIC_CFG): void {
    this.godWeaponChangeId = changeId.value;
    this.chipItemId = chipItemId;
    this.chipScore = score;
    this.stages = [...stageList].sort((a, b) => b.num - a.num);
  }

  onGodWeaponMusicInfoHandler({ totalScore, gotStageList }: M_GODWEAPON_MUSIC_INFO): void {
    this.totalScore = totalScore;
    this.claimed = gotStageList.map(({ value }) => value);
    this.changed();
  }

  onGodWeaponMusicTotalScoreHandler({ totalScore }: M_GODWEAPON_MUSIC_TOTAL_SCORE): void {
    this.totalScore = totalScore;
    this.changed();
  }

  onGodWeaponMusicGetAwardHandler({ id }: M_GODWEAPON_MUSIC_GET_AWARD): void {
    this.claimed = [...this.claimed, id.value];
    this.changed();
  }

  /** The score can drop. A box above it is shown as locked, even if it has been opened. */
  private stateOf(id: number, need: number): ClaimState {
    if (this.totalScore < need) return ClaimState.LOCKED;
    return this.claimed.includes(id) ? ClaimState.TAKEN : ClaimState.READY;
  }

  private changed(): void {
    GameDispatcher.send(EventName.UPDATE_GOD_WEAPON_MUSIC_VIEW);
    GameDispatcher.send(EventName.UPDATE_GOD_WEAPON_MUSIC_BUBBLE);
  }
}
