import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { WorldGoalManager } from '../goal/WorldGoalManager';
import type { MapAreaRow } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapAreaType } from '../tile/MapConst';
import { isWithin } from './MiniMapGeometry';
import { travelToArea } from './travelToArea';

const TEXT_CAPITAL_LOCKED = 32624;
const TEXT_PROVINCES_CLOSED = 59114;
const TEXT_GOAL_OPEN = 32636;

/** Why a locked area is locked, as a text's id; null where there is nothing to say. */
function refusalOf({ type }: MapAreaRow): number | null {
  if (type === MapAreaType.CITY_HUANG) return TEXT_CAPITAL_LOCKED;
  if (type !== MapAreaType.CITY_ZHOU) return null;
  const goals = WorldGoalManager.getInstance();
  if (goals.goalAreaStatus === 1) return TEXT_PROVINCES_CLOSED;
  return goals.isProvinceGoalFinished ? null : TEXT_GOAL_OPEN;
}

/** An area on the overview of the world. */
export class MiniMapWorldItem extends BaseContainer {
  gImgFlag: Image;
  gImgLock: Image;
  gImgSelf: Image;

  constructor(readonly area: MapAreaRow) {
    super('skins.miniMapWorldItemSkin');
    const { show_x, show_y, belong_country: camp } = area;
    this.position.set(show_x - this.width / 2, show_y - this.height / 2);
    const flag = GameManager.getInstance().isMergeServer ? 'merge_flag' : 'flag';
    if (camp > 0) this.gImgFlag.source = `campIcon1_json.${flag}_${camp}_png`;
    this.onTap(this, this.enter);
  }

  override active(): void {
    super.active();
    const home = RoleManager.getInstance().selfPlayerVo.mapCenterPt;
    this.gImgLock.visible = !this.isUnlocked;
    this.gImgSelf.visible = isWithin(this.area, home.x, home.y);
  }

  private get isUnlocked(): boolean {
    return WarfareMapManager.getInstance().getHasUnlockAreaById(this.area.id);
  }

  private enter(): void {
    if (this.isUnlocked) {
      travelToArea(this.area.id);
      return;
    }
    const refusal = refusalOf(this.area);
    if (refusal) Message.say(refusal);
  }
}
