import { Manager } from '#core/state/Manager';
import type { Point } from '#engine/display/DisplayObject';
import { ActivityClassifyConfigVo, type ActivityClassifyRow } from './ActivityClassifyConfigVo';

/** What features know of the HUD without holding its view. */
export class MainUIManager extends Manager {
  /** Where on the stage the next resources set out that fly into the counters; null for the middle of the screen. */
  moneyPoint: Point | null = null;
  /** Where the main buttons were last on the stage, by `SystemIconID`. */
  readonly uIBtnPointDic: Record<number, Point> = this.kept({});
  /** The player has paid enough to be offered a contact of his own. */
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

  /** The corner of the stage for a button that has no place yet. */
  getMainUIBtnPoint(systemId: number): Point {
    return this.uIBtnPointDic[systemId] ?? { x: 0, y: 0 };
  }
}
