import { GameManager } from '#core/state/GameManager';
import type { ZhengbaArmyMoveInfoVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { HEAD_START, lengthOf, ZhengbaBaseTroopMove } from './ZhengbaBaseTroopMove';

/** The figure of another player's army. */
export class ZhengbaTroopUnit extends ZhengbaBaseTroopMove {
  /** The part of the march on which the figure is now. */
  march: ZhengbaArmyMoveInfoVo | null = null;
  /** The city to which the figure walks while it has no march to follow. */
  private strollsTo = 0;

  setArmyInfo(march: ZhengbaArmyMoveInfoVo): void {
    if (this.equalMove(march)) return;
    this.march = march;
    this.head.setArmyInfo(march.camp, march.name, march.titleId);
    this.setModel(ZhengbaUtil.getPlayerModelId(march.avatar, march.post, march.camp));
    const road = ZhengbaUtil.getPathByCitys([march.curCity, march.nextCity]);
    const steps = ZhengbaUtil.getDirListByPoss(road);
    const seconds = lengthOf(steps) / ZhengbaManager.getInstance().armyMoveSpeed - HEAD_START;
    const elapsed = GameManager.getInstance().clientTime - march.startTime;
    this.moveToByPoss(road, 1000 * seconds, 0, 1000 * elapsed, steps);
  }

  equalMove({ id, armyNumber, curCity, nextCity }: ZhengbaArmyMoveInfoVo): boolean {
    const { march } = this;
    return (
      march?.id === id && march.armyNumber === armyNumber && march.curCity === curCity && march.nextCity === nextCity
    );
  }

  /** Makes the figure wander from one neighbouring city to the next. */
  setCityId(cityId: number): void {
    const map = ZhengbaManager.getInstance();
    const neighbours = map.getCityCfgById(cityId)?.neighborCitys ?? [];
    this.strollsTo = neighbours[Math.floor(Math.random() * neighbours.length)] ?? 0;
    const [from, to] = [map.tables.getCityPoint(cityId), map.tables.getCityPoint(this.strollsTo)];
    if (from && to) this.moveTo(to.posX, to.posY, from.posX, from.posY);
  }

  override onMoveToFinish(): void {
    if (this.strollsTo) this.setCityId(this.strollsTo);
    else super.onMoveToFinish();
  }

  override hide(): void {
    this.strollsTo = 0;
    this.march = null;
    super.hide();
  }
}
