import { GameManager } from '#core/state/GameManager';
import type { ZhengbaArmyMoveInfoVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { HEAD_START, lengthOf, ZhengbaBaseTroopMove } from './ZhengbaBaseTroopMove';

/** Somebody else's march. */
export class ZhengbaTroopUnit extends ZhengbaBaseTroopMove {
  /** The leg that it walks. */
  march: ZhengbaArmyMoveInfoVo | null = null;

  setArmyInfo(march: ZhengbaArmyMoveInfoVo): void {
    if (this.equalMove(march)) return;
    this.march = march;
    this.head.setArmyInfo(march.camp, march.name, march.titleId);
    this.setModel(ZhengbaUtil.getPlayerModelId(march.avatar, march.post));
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

  override hide(): void {
    this.march = null;
    super.hide();
  }
}
