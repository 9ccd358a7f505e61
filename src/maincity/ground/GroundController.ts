import { LoginManager } from '#boot/login/LoginManager';
import { Controller } from '#core/bus/Controller';
import { SysParamManager } from '#core/config/SysParamManager';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import { ResourceManager } from '#engine/res/ResourceManager';
import { tileName, tilesInSight } from './tiles';

/** System parameters: how large the city is shown at first, in percent, and where the camera stands then. */
const FIRST_SCALE = 956;
const FIRST_POSITION = 959;
const GROUP = 'FirstCityTiles';

/** Loads the ground that the player sees first while he is still on his way in; nobody waits for it. */
export class GroundController extends Controller {
  override listNotification(): void {
    GameManager.getInstance().addEventListener(GameManager.DECODED_CONFIG, this.preload, this);
  }

  private preload(): void {
    const params = SysParamManager.getInstance();
    const position = params.getSysParameter<number[]>(FIRST_POSITION);
    const percent = params.getSysParameter(FIRST_SCALE);
    if (!position || !percent || LoginManager.getInstance().loginByAuto) return;
    const [x, y] = position;
    const tiles = tilesInSight(GameUtil.stageWidth / 2 - x, GameUtil.stageHeight / 2 - y, percent / 100);
    const resources = ResourceManager.getInstance();
    resources.createGroup(GROUP, [...tiles].map(tileName));
    resources.loadGroup(GROUP);
  }
}
