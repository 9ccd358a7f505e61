import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { PropBaseMsgVo } from '#items/prop/messages';
import { ClaimState, claimOrder } from '../shared/ClaimState';
import { type StageDrawKind, TREASURE_SILVER, WISDOM_GOLD } from './kinds';
import type { StageDrawConfigMsg, StageDrawInfoMsg, StageDrawMsgVo } from './messages';

/** A reward for a number of draws. */
abstract class StageDrawVo {
  readonly id: number;
  readonly needCount: number;
  readonly cycle: number;
  readonly desc: string;
  readonly awardList: readonly PropBaseMsgVo[];
  /** How many draws the player has made. */
  totalCount = 0;
  state: ClaimState = ClaimState.LOCKED;

  constructor({ id, needCount, cycle, dec, awardList }: StageDrawMsgVo) {
    this.id = id.value;
    this.needCount = needCount;
    this.cycle = cycle;
    this.desc = dec;
    this.awardList = awardList;
  }
}

export class TreasureSilverVo extends StageDrawVo {}

export class WisdomGoldStageVo extends StageDrawVo {}

/** The rewards come in cycles. The next cycle is shown when all rewards of the current one are claimed. */
export abstract class StageDrawManager extends Manager {
  private stages: readonly StageDrawVo[] = [];
  private currentCycle = 1;

  constructor(
    private readonly kind: StageDrawKind,
    private readonly Stage: new (stage: StageDrawMsgVo) => StageDrawVo,
  ) {
    super();
  }

  get gCurrentCycle(): number {
    return this.currentCycle;
  }

  get gTotalCycle(): number {
    return Math.max(1, ...this.stages.map(({ cycle }) => cycle));
  }

  /** How many draws completed the previous cycle. */
  get gMaxCount(): number {
    return Math.max(0, ...this.stagesOf(this.currentCycle - 1).map(({ needCount }) => needCount));
  }

  /** The rewards of the current cycle. Those that can be claimed come first, claimed ones last. */
  get itemList(): StageDrawVo[] {
    return this.stagesOf(this.currentCycle).sort((a, b) => claimOrder(a.state) - claimOrder(b.state) || a.id - b.id);
  }

  isCanGet(): boolean {
    return this.stages.some(({ state }) => state === ClaimState.READY);
  }

  awardsOf(id: number): readonly PropBaseMsgVo[] {
    return this.stages.find((stage) => stage.id === id)?.awardList ?? [];
  }

  /** The number of draws and the claims follow in a message of their own, which redraws the page. */
  setConfig({ itemList }: StageDrawConfigMsg): void {
    this.stages = itemList.map((stage) => new this.Stage(stage));
  }

  setInfo({ totalCount, drawList }: StageDrawInfoMsg): void {
    for (const stage of this.stages) {
      const isReached = stage.needCount <= totalCount;
      stage.totalCount = totalCount;
      stage.state = drawList.includes(stage.id) ? ClaimState.TAKEN : isReached ? ClaimState.READY : ClaimState.LOCKED;
    }
    const unclaimed = this.stages.filter(({ state }) => state !== ClaimState.TAKEN);
    this.currentCycle = Math.min(this.gTotalCycle, ...unclaimed.map(({ cycle }) => cycle));
    GameDispatcher.send(this.kind.viewUpdate);
    GameDispatcher.send(this.kind.dotUpdate);
  }

  private stagesOf(cycle: number): StageDrawVo[] {
    return this.stages.filter((stage) => stage.cycle === cycle);
  }
}

export class TreasureSilverManager extends StageDrawManager {
  constructor() {
    super(TREASURE_SILVER, TreasureSilverVo);
  }
}

export class WisdomGoldManager extends StageDrawManager {
  constructor() {
    super(WISDOM_GOLD, WisdomGoldStageVo);
  }
}
