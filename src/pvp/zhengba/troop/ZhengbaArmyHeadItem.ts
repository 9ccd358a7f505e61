/*
 * Draws the portrait of the army whose number it was given, from the records in `ZhengbaManager`.
 * `updateUI` runs when the number is set and after the map's events about armies, and looks the
 * heroes up anew each time. It then dispatches `UI_UPDATE`, by which an owner learns that
 * `isHasHero` may have changed. Outside the contest's map it does nothing and sends nothing.
 */
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { ProgressCircleBar } from '#ui/widget/ProgressCircleBar';
import type { ZhengbaArmyInfoVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';

/** Turns the ring so that it begins at the top. */
const RING_TURN = -90;

/** An army's portrait: its strongest hero, in a ring that shows the troops that are left. */
export class ZhengbaArmyHeadItem extends BaseContainer {
  static readonly UI_UPDATE = 'UI_UPDATE';

  gImgHeadIcon: Image;
  gGroupProgress: Group;
  gImgState: Image;
  gGroupDesc: Group;
  gTxtDesc: Label;
  gImgNo: Image;
  armyNumber: number;
  /**
   * Holds the result of the last `updateUI`; reading it works nothing out.
   */
  isHasHero: boolean;
  private ring: ProgressCircleBar;

  constructor() {
    super('skins.zhengbaArmyHeadItem');
  }

  protected override configUI(): void {
    const radius = this.gImgHeadIcon.width / 2;
    const middle = this.gGroupProgress.width / 2;
    this.armyNumber = 1;
    this.isHasHero = false;
    // A picture 100 wide gets a circle of radius 50 around (50, 50). The height isn't looked at,
    // so the picture has to be square.
    this.gImgHeadIcon.mask = { x: radius, y: radius, radius };
    this.ring = this.gGroupProgress.addChild(new ProgressCircleBar('skins.zhengbaProgressCircleBarSkin'));
    // With pivot and position both in the group's middle, the ring turns on the spot. Without the
    // pivot, the turn by -90 degrees would swing it out of its place.
    this.ring.pivot.set(middle, middle);
    this.ring.position.set(middle, middle);
    this.ring.angle = RING_TURN;
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.ENTER_ZHENGBA_MAP, this.updateUI);
    this.listenPerFrame(EventName.ZHENGBA_ARMY_LIST_UPDATE, this.updateUI);
    this.listenPerFrame(EventName.ZHENGBA_ARMY_UPDATE, this.updateUI);
    this.listenPerFrame(EventName.ZHENGBA_UNLOCKED_ARMY_UPDATE, this.updateUI);
  }

  get armyInfo(): ZhengbaArmyInfoVo | null {
    return ZhengbaManager.getInstance().getArmyInfo(this.armyNumber);
  }

  get isHasArmy(): boolean {
    return ZhengbaManager.getInstance().isDeployIdUnlock(this.armyNumber);
  }

  /**
   * -1 if there is no record of the army.
   */
  get formationId(): number {
    return this.armyInfo?.formationId ?? -1;
  }

  setArmyNumber(armyNumber: number): void {
    this.armyNumber = armyNumber;
    this.updateUI();
  }

  /** Shows only the portrait, without the army's state and text. */
  setArmyHead(armyNumber: number): void {
    this.setArmyNumber(armyNumber);
    // `updateUI` doesn't touch the visibility of these two, so they stay hidden through later
    // updates.
    this.gImgState.visible = false;
    this.gGroupDesc.visible = false;
  }

  setDesc(text: string): void {
    this.gTxtDesc.text = text;
  }

  getArmyNORes(): string {
    return `zhengba_json.team_num_${this.armyNumber}_png`;
  }

  updateUI(): void {
    if (!SceneManager.getInstance().inZhengbaMap()) return;
    const map = ZhengbaManager.getInstance();
    const [strongest] = map.armies.getArmyHeroes(this.armyNumber).sort((a, b) => b.fight - a.fight);
    // An army without heroes leaves `strongest` undefined, and `undefined > 0` is false. So it
    // counts as empty, as does one whose best hero has a fight of 0.
    this.isHasHero = strongest?.fight > 0;
    // Without a hero, the former picture, state and ring stay as they are. An owner that doesn't
    // want them seen has to hide the portrait by `isHasHero`.
    if (this.isHasHero) {
      const state = map.getArmyStateCfg(this.armyInfo?.actionState ?? 0);
      this.gImgHeadIcon.loadByURL(UrlManager.getHeroHeadIconUrl(strongest.heroConfigVo?.headpic ?? 0));
      this.gImgState.source = state && `zhengba_json.${state.icon}_png`;
      this.updateTroops();
    }
    this.gImgNo.source = this.getArmyNORes();
    this.dispatchEventWith(ZhengbaArmyHeadItem.UI_UPDATE);
  }

  updateTroops(): void {
    const map = ZhengbaManager.getInstance();
    // The full ring is the sum over the army's heroes: with a `totalHp` of 1000 and 500 the
    // maximum is 1500, and 750 troops fill half of it. Without heroes the sum is 0.
    this.ring.maximum = map.armies.getArmyHeroes(this.armyNumber).reduce((sum, { totalHp }) => sum + totalHp, 0);
    this.ring.value = map.getArmyTroops(this.armyNumber);
  }
}
