/*
 * Shows one pet in large, with a page of information and a page for its star. `show` stores the
 * list and the tab before `showPet` draws, since drawing reads both; the arrows also go through
 * `showPet` and so keep the chosen tab. When pets change, the window fetches its pet and its list
 * anew from `PetManager`, or closes if its pet is gone.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import type { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { type ModelStage, ModelSuccess } from '#ui/effect/ModelStage';
import type { ImageFront } from '#ui/text/ImageFront';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PetManager } from '../PetManager';
import { PetVo } from '../PetVo';
import { PetTabInfoView } from './PetTabInfoView';
import { PetTabStarView } from './PetTabStarView';

const TITLE = 344;
const Tab = { INFO: 0, STAR: 1 } as const;

/** The window of one pet, with arrows to the others of its list. It is a sub panel, since other sub panels open it. */
export class PetDetailView extends PopPanel {
  gImgBg: Image;
  gModel: ModelStage;
  gImgName: Image;
  gFontFight: ImageFront;
  gBtnPrev: SimpleButton;
  gBtnNext: SimpleButton;
  gGroupTabs: Group;
  gBtnInfo: SimpleButton;
  gBtnStar: SimpleButton;
  gGroupPages: Group;
  /**
   * The order must match the numbers in `Tab`, because `showTab` picks the page by index.
   */
  private readonly pages: readonly PopTabView[] = [new PetTabInfoView(), new PetTabStarView()];
  private tab: number = Tab.INFO;
  private pet = new PetVo();
  private list: readonly PetVo[] = [];
  /**
   * The star last drawn, kept as a number so that a rise is noticed even if the pet's own record
   * is changed in place.
   */
  private shownStar = 0;

  constructor() {
    super('skins.petDetailView', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gImgBg.loadByURL(UrlManager.getPetDetailsBg());
    this.gModel.preloadSuccess();
    this.onTap(this.gBtnPrev, () => this.turn(-1));
    this.onTap(this.gBtnNext, () => this.turn(1));
    this.onTap(this.gBtnInfo, () => this.showTab(Tab.INFO));
    this.onTap(this.gBtnStar, () => this.showTab(Tab.STAR));
  }

  show(pet: PetVo, list: readonly PetVo[]): void {
    this.list = list;
    this.tab = Tab.INFO;
    this.showPet(pet);
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.PET_UPDATE_RED_TIPS, this.onPetsChanged);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.checkTipsIcon);
  }

  override checkTipsIcon(): void {
    this.gBtnStar.marked = PetManager.getInstance().checkPetCanUpStar(this.pet.starConf);
  }

  /** Raising a pet's star uses up other pets, which may be in this list. */
  private onPetsChanged(): void {
    // A record that is only for showing has no id to look up, so changes to the owned pets don't
    // touch it.
    if (!this.pet.sId) return;
    const pets = PetManager.getInstance();
    const pet = pets.getPetVo(this.pet.sId);
    if (!pet) {
      this.close();
      return;
    }
    // Must come before `showPet`, which overwrites `shownStar` with the new star.
    if (pet.star > this.shownStar) this.gModel.playSuccess(ModelSuccess.STEP_UP);
    // Drops the pets that are gone and takes the present records of the rest. `turn` finds the pet
    // by identity, so the list and `pet` must hold the same objects.
    this.list = this.list.flatMap(({ sId }) => pets.getPetVo(sId) ?? []);
    this.showPet(pet);
  }

  private turn(by: number): void {
    const { list } = this;
    // Adding the length keeps the index from going negative: in a list of three, going back from 0
    // gives (0 - 1 + 3) % 3 = 2, the last pet.
    this.showPet(list[(list.indexOf(this.pet) + by + list.length) % list.length]);
  }

  private showPet(pet: PetVo): void {
    this.pet = pet;
    this.shownStar = pet.star;
    this.gModel.show(pet.modelId, pet.offsetX, pet.offsetY);
    this.gImgName.loadByURL(UrlManager.getPetNamePic(pet.petId));
    this.gFontFight.setText(pet.fight, 'font_fightHero', -5);
    this.gBtnPrev.visible = this.list.length > 1;
    this.gBtnNext.visible = this.list.length > 1;
    // Without the tabs, a record that is only for showing stays on the information page, which
    // `show` has chosen.
    this.gGroupTabs.visible = pet.sId > 0;
    this.showTab(this.tab);
    this.checkTipsIcon();
  }

  private showTab(tab: number): void {
    this.tab = tab;
    for (const [at, button] of [this.gBtnInfo, this.gBtnStar].entries()) {
      button.source =
        at === tab ? 'skin_button_json.skin_button_tab_on_png' : 'skin_button_json.skin_button_tab_off_png';
      if (at !== tab) this.pages[at].removeFromParent();
    }
    const page = this.pages[tab];
    page.show([this.pet]);
    if (!page.parent) this.gGroupPages.addChild(page);
  }
}
