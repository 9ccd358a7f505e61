/*
 * Lets the player pick one of four waiting times and call a mass on a boss tile. `showPanel` has
 * to store the tile before it opens the window, because `active` listens on that tile. The choice
 * lives in `massTime`, from which both the marks and the request are made.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapVo } from '../tile/MapVo';

const TITLE = 232;
const OPTIONS = [1, 2, 3, 4] as const;
const MARKS = { on: 'skin_button_json.skin_button_30_png', off: 'skin_button_json.skin_button_31_png' };

export class FieldBossMassPanel extends PopPanel {
  gOption1: Group;
  gOption2: Group;
  gOption3: Group;
  gOption4: Group;
  gImgMark1: Image;
  gImgMark2: Image;
  gImgMark3: Image;
  gImgMark4: Image;
  gImgBoss: Image;
  gBtnMass: SimpleButton;
  private tile: MapVo;
  /**
   * Kept by the instance, so a later `showPanel` marks the last choice again.
   */
  private massTime = 1;

  constructor() {
    super('skins.fieldBossMassPanel', Frame.DIALOG_RISING);
    this.setSubImgTitle(TITLE);
    for (const option of OPTIONS) this.onTap(this[`gOption${option}`], () => this.choose(option));
    this.onTap(this.gBtnMass, () => {
      const { tile, massTime } = this;
      const order = { posX: tile.posX, posY: tile.posY, massTime };
      this.closeIfSent(() => this.appDispatcher(EventName.REQUEST_FIELD_BOSS_MASS, order));
    });
  }

  showPanel(tile: MapVo): void {
    this.tile = tile;
    this.gImgBoss.source = `boss_json.boss_${tile.type}_png`;
    this.choose(this.massTime);
    this.open();
  }

  override active(): void {
    super.active();
    // The right side of `||` runs once the tile no longer holds a field boss, as a mass there
    // would have no target.
    this.listen(this.tile, MapVo.MAP_VO_UPDATE, () => this.tile.isFieldBossType || this.close());
  }

  private choose(massTime: number): void {
    this.massTime = massTime;
    for (const option of OPTIONS) this[`gImgMark${option}`].source = option === massTime ? MARKS.on : MARKS.off;
  }
}
