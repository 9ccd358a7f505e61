/*
 * Opens a ring of buttons around an army and passes on what the player chooses. `show` stores the
 * army and its queue, places the ring through `showOn`, picks the buttons that suit the march and
 * lets them appear in turn. The taps are bound once in `configUI`, but `onChoice` reads the army
 * at the tap, so they act on the one shown last. A recall takes one of three ways, depending on
 * the kind of march and the free recalls left.
 */
import { EventName } from '#core/bus/EventName';
import { NoAlertType } from '#core/const/NoAlertType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { RoleManager } from '#player/role/RoleManager';
import { TalentManager } from '#player/talent/TalentManager';
import { AlertII } from '#ui/alert/AlertII';
import type { Label } from '#ui/text/Label';
import { RecallType } from '../army/armyRules';
import type { MapEmbattleVo } from '../army/MapEmbattleVo';
import type { MapPoint } from '../tile/MapConst';
import { MarchPopUp } from './MarchPopUp';
import { offerSpeedUp } from './marchRules';

const marchOperationType = { DETAIL: 1, SPEED_UP: 2, RECALL: 3 } as const;
const { DETAIL, SPEED_UP, RECALL } = marchOperationType;

const TEXT_FREE_RECALL = 1020316;
const TEXT_OUTWARD = 7406004;
const TEXT_HOMEWARD = 7406005;

/**
 * The position is the button's top left corner in the ring. The order of a list is also the order
 * in which its buttons appear.
 */
type Place = readonly [operation: number, x: number, y: number];
const OUTWARD: readonly Place[] = [
  [DETAIL, 25, 126],
  [RECALL, 155, 0],
  [SPEED_UP, 290, 126],
];
const HOMEWARD: readonly Place[] = [
  [DETAIL, 25, 114],
  [SPEED_UP, 290, 114],
];
const BUTTON_RADIUS = 45;
const RING_TIME = 175;
const FIRST_BUTTON_WAIT = 125;
const BUTTON_WAIT = 100;
const INFO_WAIT = 80;

/** The ring around one of the player's own armies. */
export class MapMarchMenuView extends MarchPopUp {
  gImgMenuBg: Image;
  gLblState: Label;
  gBtnOperation1: Group;
  gBtnOperation2: Group;
  gBtnOperation3: Group;
  private buttons: Record<number, Group>;
  private army: MapEmbattleVo;
  /**
   * The march's queue when the menu opened. The army's record may have another queue, or none, when the march leaves
   * the map.
   */
  private queueId: number;

  constructor() {
    super('skins.mapMarchMenuView');
  }

  static getInstance(): MapMarchMenuView {
    return single(MapMarchMenuView);
  }

  protected override configUI(): void {
    super.configUI();
    this.buttons = { [DETAIL]: this.gBtnOperation1, [SPEED_UP]: this.gBtnOperation2, [RECALL]: this.gBtnOperation3 };
    this.onChoice(this.gBtnOperation1, (army) =>
      this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL, army.embattleId),
    );
    this.onChoice(this.gBtnOperation2, offerSpeedUp);
    this.onChoice(this.gBtnOperation3, (army) => this.recall(army));
    this.onChoice(this.gGroupInfo, (army) => this.appDispatcher(EventName.OPEN_MAP_MARCH_DETAIL_PANEL, army));
  }

  /**
   * Identifies the march whose menu is open: for queue 12 it is the player's name followed by
   * `_12`. While the menu is hidden it is empty, so it names no march.
   */
  get queueKey(): string {
    return this.isShow ? `${RoleManager.getInstance().selfPlayerVo.name}_${this.queueId}` : '';
  }

  protected get destination(): MapPoint {
    return { x: this.army.targetX, y: this.army.targetY };
  }

  show(army: MapEmbattleVo, parent: DisplayObject, x: number, y: number): void {
    // Comes first, since `destination` and `refreshOperationButton` both read the stored army.
    this.army = army;
    this.queueId = army.queueId;
    this.gLblState.textId = army.isReturn || army.isCoDefensingBack ? TEXT_HOMEWARD : TEXT_OUTWARD;
    this.showOn(parent, x, y, this.destination);
    this.showAnimation(this.refreshOperationButton());
  }

  private onChoice(part: DisplayObject, choose: (army: MapEmbattleVo) => void): void {
    this.onTap(part, () => choose(this.army));
  }

  private refreshOperationButton(): Group[] {
    // The last army may have had a button that this one lacks. Going from an outward to a homeward
    // march, the recall button has to disappear.
    for (const button of Object.values(this.buttons)) button.visible = false;
    return (this.army.isAttack || this.army.isCoDefenseGo ? OUTWARD : HOMEWARD).map(([operation, x, y]) => {
      const button = this.buttons[operation];
      button.visible = true;
      // Puts the pivot in the button's middle, so that scaling or turning leaves the middle in
      // place. Adding the radius to the position makes up for the shift: the recall button at 155,
      // 0 has its middle at 200, 45.
      button.pivot.set(BUTTON_RADIUS);
      button.position.set(x + BUTTON_RADIUS, y + BUTTON_RADIUS);
      return button;
    });
  }

  private showAnimation(buttons: readonly Group[]): void {
    // The start values are set each time, because the last opening left the ring at 360 and fully
    // visible.
    const ring = Object.assign(this.gImgMenuBg, { angle: 90, alpha: 0 });
    tween(ring, { replace: true }).to({ angle: 360, alpha: 1 }, RING_TIME, ease.back.out);
    // Three buttons start at 125, 225 and 325, and the info follows at 505. With two buttons it
    // follows at 405.
    for (const [i, button] of buttons.entries()) this.popUp(button, FIRST_BUTTON_WAIT + BUTTON_WAIT * i);
    this.popUp(this.gGroupInfo, FIRST_BUTTON_WAIT + BUTTON_WAIT * buttons.length + INFO_WAIT);
  }

  private recall(army: MapEmbattleVo): void {
    const { embattleId } = army;
    const free = TalentManager.getInstance().mapRecallCount;
    // Tested first, so calling back a co-defense neither asks about nor uses a free recall. For
    // other marches the panel with the items opens only when no free recall is left.
    if (army.isCoDefenseGo) this.appDispatcher(EventName.CO_DEFENSE_RETURN, embattleId);
    else if (free > 0) {
      // Handed to the question as its action, so nothing is sent from here directly.
      const request = () =>
        this.appDispatcher(EventName.REQUEST_MAP_MARCH_RECALL, { embattleId, type: RecallType.FREE });
      AlertII.ask(LanguageUtil.getLanguage(TEXT_FREE_RECALL, free), request, this, NoAlertType.MAP_RECALL_COUNT);
    } else this.appDispatcher(EventName.OPEN_MAP_MARCH_RECALL_PANEL, army);
  }
}
