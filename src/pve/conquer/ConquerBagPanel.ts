/*
 * Shows the soul weapons taken on one floor as cards, with two buttons to page between floors. The
 * floor is kept in `ConquerManager.bagFloor`, so it's still known after the window has closed.
 * Opening draws what the manager already holds and then asks the server; the update event redraws
 * the same floor.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ConquerManager } from './ConquerManager';
import { ConquerSoulWeaponItemView, replaceCards } from './ConquerSoulWeaponItemView';

const TEXT_FLOOR = 994629;

const manager = () => ConquerManager.getInstance();

export class ConquerBagPanel extends PopPanel {
  gImgBg: Image;
  gGroupEmpty: Group;
  gGroupCards: Group;
  gTxtFloor: Label;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;

  constructor() {
    super('skins.conquerSoulBagViewSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(402);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getConquerbeautyPic());
    this.onTap(this.gBtnLeft, () => this.show(manager().bagFloor - 1));
    this.onTap(this.gBtnRight, () => this.show(manager().bagFloor + 1));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CONQUER_SOUL_WEAPON_DATA, () => this.show(manager().bagFloor));
    this.show(manager().bagFloor);
    this.appDispatcher(EventName.REQUEST_CONQUER_SOUL_WEAPON_DATA);
  }

  override deActive(): void {
    super.deActive();
    // The empty list leaves no cards in the group while the window is closed.
    replaceCards(this.gGroupCards, []);
  }

  private show(floor: number): void {
    // A floor that the server hasn't listed counts as empty, so the notice shows instead of cards.
    const taken = manager().getSoulWeaponData(floor)?.soulWeaponList ?? [];
    manager().bagFloor = floor;
    this.gTxtFloor.text = LanguageUtil.getLanguage(TEXT_FLOOR, floor);
    this.gBtnLeft.visible = floor > 1;
    // Paging on needs a beaten boss on this floor, just as on the main screen.
    this.gBtnRight.visible = manager().hasNextFloor(floor);
    this.gGroupEmpty.visible = !taken.length;
    replaceCards(
      this.gGroupCards,
      taken.map((weapon) => new ConquerSoulWeaponItemView(weapon)),
    );
  }
}
