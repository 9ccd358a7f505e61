import { PlatformType } from '#boot/host/PlatformType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { single } from '#engine/base/single';
import type { M_PRODUTION_RATE } from './messages';
import { SelfPlayerVo } from './SelfPlayerVo';

/** How much of each resource the city produces per period. */
class ProductionRateVo {
  heroExpRate = 0;
  woodRate = 0;
  stoneRate = 0;
  foodRate = 0;
  copperRate = 0;
}

/** Holds the record of the player himself. */
export class RoleManager {
  /** Everything about the player. A logout replaces this record by a new one. */
  selfPlayerVo = new SelfPlayerVo();
  readonly productionRateVo = new ProductionRateVo();
  private mergedServers: readonly number[] = [];

  static getInstance(): RoleManager {
    return single(RoleManager);
  }

  static get selfPlayerVo(): SelfPlayerVo {
    return RoleManager.getInstance().selfPlayerVo;
  }

  /** Forgets the player. */
  clear(): void {
    const { consumeReplyTime } = this.selfPlayerVo.powerVo;
    this.selfPlayerVo = new SelfPlayerVo();
    this.mergedServers = [];
    Object.assign(this.productionRateVo, new ProductionRateVo());
    // This value comes from a table that is read only once, so the new record needs it too.
    this.selfPlayerVo.powerVo.consumeReplyTime = consumeReplyTime;
  }

  /** Reads from the table how fast marching orders are added. */
  parsePowerReplyCfg(table: Readonly<Record<string, { settlement_cycle: number }>>): void {
    for (const { settlement_cycle } of Object.values(table)) {
      this.selfPlayerVo.powerVo.consumeReplyTime = settlement_cycle;
    }
  }

  updateProductionRateVo(msg: M_PRODUTION_RATE): void {
    const { heroExpRate, woodRate, stoneRate, foodRate, copperRate } = msg;
    Object.assign(this.productionRateVo, { heroExpRate, woodRate, stoneRate, foodRate, copperRate });
    GameDispatcher.send(EventName.PRODUCTION_RATE_UPDATE);
  }

  /** How much of this `PRODUCE_TYPE` is produced per period. */
  getProduceRate(kind: number): number {
    const rates = this.productionRateVo;
    switch (kind) {
      case PRODUCE_TYPE.TRAIN:
        return rates.heroExpRate;
      case PRODUCE_TYPE.FOOD:
        return rates.foodRate;
      case PRODUCE_TYPE.WOOD:
        return rates.woodRate;
      case PRODUCE_TYPE.STONE:
        return rates.stoneRate;
      case PRODUCE_TYPE.COPPER:
        return rates.copperRate;
      default:
        return 0;
    }
  }

  /** The servers that were merged with this player's server. */
  set mergeServerList(value: readonly number[]) {
    this.mergedServers = value;
  }

  /**
   * Whether the player with this id is on the same server now. If no servers were merged, that is true for everyone.
   */
  checkIsSameServerByPlayerId(playerId: string): boolean {
    return !this.mergedServers.length || this.mergedServers.includes(PlatformType.getServerIdByUserId2(playerId));
  }
}
