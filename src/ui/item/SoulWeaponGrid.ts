import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Label } from '../text/Label';
import { PropGrid } from './PropGrid';
import { PropGridType } from './PropGridType';

/** The states of a hero's soul weapon: it is available, or it is only announced. */
const READY = 1;
const ANNOUNCED = 2;
const TEXT_SOON = 5117;
/** The frame is almost invisible. It isn't hidden, so that functions that copy the cell's pictures still find it. */
const HARDLY = 0.01;

/** The cell for a hero's soul weapon. The weapon can be locked, ready to be unlocked, or only announced. */
export class SoulWeaponGrid extends PropGrid {
  private gUnlockIcon: Image;
  private gWishIcon: Image;
  private gTxtWish: Label;
  private gLvlBg: Image;
  private gTxtLvl: Label;
  private gShadow: Image;
  private gLock: Image | null;
  private gType: number;

  protected override configUI(): void {
    super.configUI();
    this.gPropGridType = PropGridType.ITEM;
    // The light effect of items has a square shape, and the frame of this cell isn't visible.
    this.gShowEffect = false;
    this.gType = 0;
    this.gLock = null;
    const frame = this.addChildAt(new Image('soul_Weapons_json.frame_6_png'), 0);
    frame.position.set(-11, -3);
    this.gUnlockIcon = this.addPicture('soul_Weapons_json.unlock_png', 16, 15);
    this.gWishIcon = this.addPicture('soul_Weapons_json.coming_soon_png', -11, -4);
    this.gTxtWish = this.addText(20, 15, 46, 80);
    this.gTxtWish.text = LanguageUtil.getLanguage(TEXT_SOON);
    this.gLvlBg = this.addPicture('soul_Weapons_json.lvlBg_png', 7, 8);
    this.gTxtLvl = this.addText(22, 0, 12, 42);
    this.gShadow = this.addPicture('signIn_json.skin_signInBgShadow_png', 15, 17);
    this.isShowTxt(false);
    this.setShowLvl(0, false);
    this.removeLock(false);
  }

  get soulWeaponType(): number {
    return this.gType;
  }

  set soulWeaponType(type: number) {
    this.gType = type;
    this.setBgAlpha(HARDLY);
    if (type === READY || type === ANNOUNCED) this.isShowTxt(type === ANNOUNCED);
  }

  /** Shows or hides the text "coming soon". */
  isShowTxt(shown: boolean): void {
    this.gWishIcon.visible = shown;
    this.gTxtWish.visible = shown;
  }

  setShowLvl(level: number, shown: boolean): void {
    this.gLvlBg.visible = shown;
    this.gTxtLvl.visible = shown;
    this.gTxtLvl.text = `${level}`;
  }

  override setData(tid: number, count = 0): void {
    super.setData(tid, count);
    this.setFrameBg(false);
  }

  addLock(): void {
    if (!this.gLock) {
      this.gLock = this.addPicture('skin_icon_json.skin_icon_lock2_png', 38, 35);
      this.gLock.scale.set(0.6);
    }
    this.gShadow.visible = true;
    this.gUnlockIcon.visible = false;
  }

  /** Removes the lock. `canUnlock` shows that the player can unlock the weapon now. */
  removeLock(canUnlock: boolean): void {
    this.gUnlockIcon.visible = canUnlock;
    this.gShadow.visible = false;
    this.gLock?.destroy();
    this.gLock = null;
  }

  resetHighGradeEquipState(): void {
    this.removeBubble();
    this.removeLock(false);
  }

  set canTouch(value: boolean) {
    this.gBg.touchEnabled = value;
  }

  override reset(): void {
    super.reset();
    this.setFrameBg(true);
    this.soulWeaponType = this.gType;
    this.removeLock(false);
  }

  private addPicture(source: string, x: number, y: number): Image {
    const image = this.addChild(new Image(source));
    image.position.set(x, y);
    return image;
  }

  private addText(size: number, x: number, y: number, width: number): Label {
    const label = this.addChild(new Label());
    label.size = size;
    label.stroke = 1;
    label.textAlign = 'center';
    label.width = width;
    label.position.set(x, y);
    return label;
  }
}
