import { PlatformType } from '#boot/host/PlatformType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { single } from '#engine/base/single';
import type { M_PRODUTION_RATE } from './messages';
import { SelfPlayerVo } from './SelfPlayerVo';

/** What the city produces in a period, by kind. */
class ProductionRateVo {
  heroExpRate = 0;
  woodRate = 0;
  stoneRate = 0;
  foodRate = 0;
  copperRate = 0;
}

/** Has the player's own record. */
export class RoleManager {
  /** Everything about the player; a new one after each logout. */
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
    // The configuration is read only once.
    this.selfPlayerVo.powerVo.consumeReplyTime = consumeReplyTime;
  }

  /** Takes the table that says how fast marching orders recover. */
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

  /** What is produced of a kind (`PRODUCE_TYPE`) in a period. */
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

  /** The servers that were merged with the player's own. */
  set mergeServerList(value: readonly number[]) {
    this.mergedServers = value;
  }

  /** Whether the player with that id plays on this server now; everyone does as long as none were merged. */
  checkIsSameServerByPlayerId(playerId: string): boolean {
    return !this.mergedServers.length || this.mergedServers.includes(PlatformType.getServerIdByUserId2(playerId));
  }
}
