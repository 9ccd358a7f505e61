import { EventName } from '#core/bus/EventName';
import { GameUtil } from '#core/util/GameUtil';
import { type Tween, tween } from '#engine/time/tween';
import { tutorial } from '#guide/tutorial/tutorial';
import { BaseContainer } from '#ui/base/BaseContainer';
import { type MapScene, POS_CHANGE } from '../scene/sceneParts';
import { MiniMapFullView } from './MiniMapFullView';
import { VIEWTYPE_FULL, VIEWTYPE_SMALL } from './MiniMapHost';
import { MiniMapSmallView } from './MiniMapSmallView';
import { MiniMapWorldView } from './MiniMapWorldView';

const FADE_OUT = 400;
const FADE_IN = 500;
const GUIDE_STAGE = 'COUNTRYWAR';
const [STEP_ENLARGE, STEP_WORLD] = [5, 6];

/** Shows the small minimap or the full one, and on request the world's overview above them. */
export class MiniMapNewView extends BaseContainer {
  static readonly VIEWTYPE_SMALL = VIEWTYPE_SMALL;
  static readonly VIEWTYPE_FULL = VIEWTYPE_FULL;

  private gCurIndex = -1;
  private small: MiniMapSmallView | null = null;
  private full: MiniMapFullView | null = null;
  private world: MiniMapWorldView | null = null;
  private fades: Tween[] = [];

  constructor(private readonly scene: MapScene) {
    super();
    this.touchEnabled = this.touchArea = false;
  }

  override active(): void {
    super.active();
    this.changView(VIEWTYPE_SMALL);
    this.listenPerFrame(this.scene, POS_CHANGE, this.follow);
    this.listen(EventName.OPEN_WORLD_MAP, ({ data }) => this.showWorld(data));
    this.listen(EventName.ENTER_WARFARE_MAP, this.uncoverMap);
    this.listen(EventName.MAP_MOVE_TO_POINT, () => {
      // After a journey that began on the overview, the full minimap of the new area stays open.
      if (!this.world?.parent) this.uncoverMap();
    });
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.addGuide();
  }

  override deActive(): void {
    super.deActive();
    this.stopFades();
    this.world?.removeFromParent();
    this.full?.removeFromParent();
    this.world = this.full = null;
    if (this.small) this.small.alpha = 1;
  }

  changView(type: number): void {
    if (type === this.gCurIndex) return;
    this.gCurIndex = type;
    // An earlier fade that is still running would remove the new view at its end.
    this.stopFades();
    const outgoing = type === VIEWTYPE_SMALL ? this.full : this.small;
    const incoming = type === VIEWTYPE_SMALL ? this.smallView : this.fullView;
    if (!incoming.parent) this.addChildAt(incoming, 0);
    this.follow();
    incoming.alpha = outgoing?.parent ? 0 : 1;
    if (!outgoing?.parent) return;
    this.fades = [
      tween(outgoing)
        .to({ alpha: 0 }, FADE_OUT)
        .call(() => outgoing.removeFromParent()),
      tween(incoming).wait(FADE_OUT).to({ alpha: 1 }, FADE_IN),
    ];
  }

  moveToPoint(x: number, y: number): void {
    if (this.small?.parent) this.small.moveToPoint(x, y);
    if (this.full?.parent) this.full.moveToPoint(x, y);
  }

  moveMiniStage(px: number, py: number): void {
    if (this.small?.parent) this.small.moveMiniStage(px, py);
    if (this.full?.parent) this.full.moveMiniStage(px, py);
  }

  private get smallView(): MiniMapSmallView {
    this.small ??= new MiniMapSmallView(this);
    return this.small;
  }

  private get fullView(): MiniMapFullView {
    this.full ??= new MiniMapFullView(this);
    return this.full;
  }

  private follow(): void {
    this.moveToPoint(this.scene.centre.x, this.scene.centre.y);
  }

  /**
   * Closes the large views when the player is led to a tile. The HUD's reports and warnings can do that while they
   * cover the map.
   */
  private uncoverMap(): void {
    this.showWorld(false);
    this.changView(VIEWTYPE_SMALL);
  }

  private stopFades(): void {
    for (const fade of this.fades.splice(0)) fade.stop();
  }

  private showWorld(isShown: boolean): void {
    if (!isShown) {
      this.world?.removeFromParent();
      return;
    }
    this.world ??= new MiniMapWorldView(this);
    this.addChild(this.world);
  }

  private addGuide(): void {
    if (this.gCurIndex === VIEWTYPE_FULL && tutorial.checkIsInGuide(GUIDE_STAGE, STEP_ENLARGE)) {
      tutorial.recordGuideStageEnd(GUIDE_STAGE);
      return;
    }
    const guide = { stage: GUIDE_STAGE };
    const enlarge = () => tutorial.checkIsInGuide(GUIDE_STAGE, STEP_WORLD) && this.changView(VIEWTYPE_FULL);
    tutorial.pointAt({ ...guide, step: STEP_ENLARGE, view: this.smallView.gBtnScale, x: 18, y: 18, tap: enlarge });
    // The full minimap may not be built yet, so the tutorial gets the button's coordinates.
    const worldButton = { view: this, x: 474, y: GameUtil.stageHeight - this.y - 260 };
    tutorial.pointAt({ ...guide, step: STEP_WORLD, ...worldButton, tap: () => this.fullView.onBtnWorldHandler() });
  }
}
