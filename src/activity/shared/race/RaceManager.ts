import { Manager } from '#core/state/Manager';
import { RoleManager } from '#player/role/RoleManager';
import type { PropLike } from '#ui/item/PropRow';
import { ClaimState } from '../ClaimState';
import type { Target } from '../targets/Target';
import type { RaceStage } from './StageBar';

const LISTED_PLACES = 50;

/** The awards for the places from `min` to `max`. */
export interface PlaceAwards {
  readonly min: number;
  readonly max: number;
  readonly awards: readonly PropLike[];
}

/** `PlaceAwards` as the server sends them. In some events the places are `Int16` and not plain numbers. */
interface PlaceRow {
  readonly min: number | Wrapped;
  readonly max: number | Wrapped;
  readonly awardList: readonly PropLike[];
}

interface Wrapped {
  readonly value: number;
}

/** A place in the ranking. If nobody has taken it, its score is 0. */
export interface Racer {
  readonly playerId: string;
  readonly name: string;
  readonly isNameHidden: boolean;
  readonly score: number;
  readonly place: number;
}

const plain = (place: number | Wrapped) => (typeof place === 'number' ? place : place.value);
const vacancy = (place: number): Racer => ({ playerId: '', name: '', isNameHidden: false, score: 0, place });

/**
 * The base for races. The player's score opens boxes, and a ranking compares the scores of all players. An event adds
 * its messages, and reports changes on the bus.
 */
export abstract class RaceManager extends Manager {
  score = 0;
  isNameHidden = false;
  protected boxes: readonly Target[] = [];
  protected opened: readonly number[] = [];
  private tiers: readonly PlaceAwards[] = [];
  private racers: readonly Racer[] = [];

  /** Worked out on each call, since the boxes and the score arrive in either order. */
  get stages(): RaceStage[] {
    return this.boxes.map((box) => ({ id: box.id, need: box.need, awards: box.awards, state: this.stateOf(box) }));
  }

  stageOf(id: number): RaceStage | undefined {
    return this.stages.find((stage) => stage.id === id);
  }

  get readyCount(): number {
    return this.boxes.filter((box) => this.stateOf(box) === ClaimState.READY).length;
  }

  /** Sorted by place, the first on top. */
  getRankConfVoList(): readonly PlaceAwards[] {
    return this.tiers;
  }

  /** Sorted by place, with vacant places up to the fiftieth. */
  getRank(): readonly Racer[] {
    return this.racers;
  }

  /** The lowest score with which a player is ranked. */
  get leastScore(): number {
    return 0;
  }

  /** 0 if the player isn't ranked. The server may list him although his score is too low. */
  get ownPlace(): number {
    if (this.score < this.leastScore) return 0;
    return this.getRankFromId(RoleManager.selfPlayerVo.userId)?.place ?? 0;
  }

  getRankFromId(playerId: string): Racer | undefined {
    return this.racers.find((racer) => racer.playerId === playerId);
  }

  awardsOf(place: number): readonly PropLike[] {
    return this.tiers.find(({ min, max }) => min <= place && place <= max)?.awards ?? [];
  }

  protected setPlaceAwards(rows: readonly PlaceRow[]): void {
    const tiers = rows.map(({ min, max, awardList }) => ({ min: plain(min), max: plain(max), awards: awardList }));
    this.tiers = tiers.sort((a, b) => a.max - b.max);
  }

  protected setRanking(racers: readonly Racer[]): void {
    const vacant = Array.from({ length: Math.max(0, LISTED_PLACES - racers.length) }, (_, i) =>
      vacancy(racers.length + i + 1),
    );
    this.racers = [...racers, ...vacant].sort((a, b) => a.place - b.place);
  }

  private stateOf({ id, need }: Target): ClaimState {
    if (this.score < need) return ClaimState.LOCKED;
    return this.opened.includes(id) ? ClaimState.TAKEN : ClaimState.READY;
  }
}
