import { Manager } from '#core/state/Manager';
import type { Point } from '#engine/display/DisplayObject';
import { ActivityClassifyConfigVo, type ActivityClassifyRow } from './ActivityClassifyConfigVo';

/** What other features can ask about the HUD without its view. */
export class MainUIManager extends Manager {
  /** The point on the stage from which the next resources fly to the counters; null for the middle of the screen. */
  moneyPoint: Point | null = null;
  /** The last places of the main buttons on the stage, by `SystemIconID`. */
  readonly uIBtnPointDic: Record<number, Point> = this.kept({});
  /** Whether the player has paid enough to be offered a personal contact. */
  isShowSuperVip = false;
  private readonly gActivityClassifyConfigVoDic = this.kept(new Map<number, ActivityClassifyConfigVo>());

  parseActivityClassifyConfig(table: Readonly<Record<string, ActivityClassifyRow>>): void {
    for (const row of Object.values(table)) {
      const vo = new ActivityClassifyConfigVo();
      vo.setData(row);
      this.gActivityClassifyConfigVoDic.set(vo.classifyId, vo);
    }
  }

  getActivityClassifyConfig(classifyId: number): ActivityClassifyConfigVo | null {
    return this.gActivityClassifyConfigVoDic.get(classifyId) ?? null;
  }

  /** The place of a button. If it isn't known yet, the corner of the stage. */
  getMainUIBtnPoint(systemId: number): Point {
    return this.uIBtnPointDic[systemId] ?? { x: 0, y: 0 };
  }
}
