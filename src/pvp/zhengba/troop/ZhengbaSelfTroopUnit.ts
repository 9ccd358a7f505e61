/*
 * Shows one of the player's armies on the map and draws a line from it to its destination. An
 * update either hides the figure and stands it at its city, or dresses it, starts a walk if the
 * leg has changed, and points the line at the goal. The remembered leg keeps repeated updates from
 * restarting a walk, and a change of the figure's height on the map pulls the line's near end
 * along.
 */
import { CountryManager } from '#country/nation/CountryManager';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { RoleManager } from '#player/role/RoleManager';
import { ZhengbaCityType } from '../data/constants';
import type { ZhengbaArmyInfoVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';
import { HEAD_START, lengthOf, ZhengbaBaseTroopMove } from './ZhengbaBaseTroopMove';
import { ZhengbaTroopPathLineUnit } from './ZhengbaTroopPathLineUnit';

const LOOK = { man: 1, woman: 3 };

/** The figure of one of the player's armies. It is visible only while the army marches. */
export class ZhengbaSelfTroopUnit extends ZhengbaBaseTroopMove {
  private readonly pathLine = new ZhengbaTroopPathLineUnit();
  private legFrom = 0;
  private legTo = 0;

  setArmyInfo(army: ZhengbaArmyInfoVo): void {
    const map = ZhengbaManager.getInstance();
    if (!army.isMarching) {
      // Forgetting the leg lets a later march between the same two cities start a new walk.
      this.legFrom = this.legTo = 0;
      this.hide();
      this.standAt(army.cityId);
      return;
    }
    const { name, sex } = RoleManager.selfPlayerVo;
    const { camp } = ZhengbaSeasonManager.getInstance();
    this.head.setArmyInfo(camp, name, RoleMsgManager.getInstance().dressTitleId);
    this.setModel(
      ZhengbaUtil.getPlayerModelId(sex === 1 ? LOOK.man : LOOK.woman, CountryManager.getInstance().getOffId(), camp),
    );
    const { curCity, nextCity } = army.moveInfo;
    if (curCity !== this.legFrom || nextCity !== this.legTo) this.walk(army);
    const goal = map.tables.getCityPoint(army.destination);
    this.pathLine.visible = !!goal;
    if (!goal) return;
    this.pathLine.setToPos(goal.posX, goal.posY);
    this.pathLine.setFromPos(this.x, this.y);
  }

  override setPosY(y: number): void {
    super.setPosY(y);
    // Takes x as it stands, so a mover has to set x before y.
    if (this.pathLine.visible) this.pathLine.setFromPos(this.x, y);
  }

  override hide(): void {
    super.hide();
    // The line lies in its own map layer, so hiding the figure doesn't hide it.
    this.pathLine.visible = false;
  }

  override dispose(): void {
    super.dispose();
    this.pathLine.removeFromParent();
  }

  private standAt(cityId: number): void {
    const point = ZhengbaManager.getInstance().tables.getCityPoint(cityId);
    if (point) this.setPosition(point.posX, point.posY);
  }

  private walk({ moveInfo: { curCity, nextCity }, destination }: ZhengbaArmyInfoVo): void {
    const map = ZhengbaManager.getInstance();
    this.legFrom = curCity;
    this.legTo = nextCity;
    this.standAt(curCity);
    if (map.armyMoveSpeed < 0) return;
    const road = ZhengbaUtil.getPathByCitys([curCity, nextCity]);
    const steps = ZhengbaUtil.getDirListByPoss(road);
    const seconds = lengthOf(steps) / map.armyMoveSpeed;
    const isLeisurely = [curCity, destination].some((id) => map.getCityCfgById(id)?.type === ZhengbaCityType.TyroCity);
    // A leg of 7.3 seconds is given 8000 ms if it starts in a `TyroCity` or the march ends in one;
    // otherwise it gets 7300 ms less `HEAD_START` seconds.
    this.moveToByPoss(road, 1000 * (isLeisurely ? Math.ceil(seconds) : seconds - HEAD_START), 0, 0, steps);
  }
}
