/*
 * Once the configuration is decoded, works out which tiles the camera's first place will show and
 * loads them as one resource group. Nothing is drawn here; the names come from the same tileName
 * that MainCityMapBg uses.
 */
import { LoginManager } from '#boot/login/LoginManager';
import { Controller } from '#core/bus/Controller';
import { SysParamManager } from '#core/config/SysParamManager';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import { ResourceManager } from '#engine/res/ResourceManager';
import { tileName, tilesInSight } from './tiles';
import { VIEW_PARAM } from './viewParams';

const GROUP = 'FirstCityTiles';

/**
 * Loads the part of the ground that the player sees first, while he is still logging in. The city doesn't wait for it.
 */
export class GroundController extends Controller {
  override listNotification(): void {
    GameManager.getInstance().addEventListener(GameManager.DECODED_CONFIG, this.preload, this);
  }

  private preload(): void {
    const params = SysParamManager.getInstance();
    const position = params.getSysParameter<number[]>(VIEW_PARAM.firstPlace);
    const percent = params.getSysParameter(VIEW_PARAM.firstScale);
    // A scale of 0 stops here too, since tilesInSight divides by it.
    if (!position || !percent || LoginManager.getInstance().loginByAuto) return;
    const [x, y] = position;
    // The place is centred on the stage: an x of 1000 on a stage 640 wide puts the map at -680.
    const tiles = tilesInSight(GameUtil.stageWidth / 2 - x, GameUtil.stageHeight / 2 - y, percent / 100);
    const resources = ResourceManager.getInstance();
    resources.createGroup(GROUP, [...tiles].map(tileName));
    resources.loadGroup(GROUP);
  }
}
