/*
 * Lists the player's pets, best first, with their number and the limit. `refresh` runs when the
 * page becomes active and again when pets are added, removed or updated. It keeps the sorted list
 * in `pets`, which is also passed on with a tapped pet, so the arrows of the detail window follow
 * the order seen here.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { PetHeadItem } from '../cells/PetHeadItem';
import { MAX_PETS_PARAM } from '../configs';
import { PetManager } from '../PetManager';
import { byPetWorth, type PetVo } from '../PetVo';
import { TEXT_NO_PETS } from '../texts';

const TEXT_COUNT = 7611001;

class OwnedPetItem extends PetHeadItem {
  constructor() {
    super();
    this.isShowFight = true;
  }

  /**
   * Asks the armies for the pet's team instead of reading `emBattleId`, which only the picker
   * sets. No pet or no army gives 0.
   */
  protected override teamOf(pet: PetVo | null): number {
    return (pet && WarfareManager.getInstance().getPetBattleId(pet.sId)?.embattleId) ?? 0;
  }
}

/** The page of the player's pets in the heroes' window. */
export class PetListTabView extends PopTabView {
  gTxtCount: Label;
  gBtnGallery: SimpleButton;
  gBtnGarden: SimpleButton;
  private readonly gList = this.addChild(new LumScroller(OwnedPetItem, 600, 0, 10, 8, 7, 4));
  private pets: readonly PetVo[] = [];

  constructor() {
    super('skins.petListTabView');
    this.gList.setOrientation('rows', 4);
    this.gList.anchors = { left: 20, top: 192, bottom: 123 };
    this.onTap(this.gBtnGallery, () => this.appDispatcher(EventName.OPEN_PET_SHOWALL_VIEW));
    this.onTap(this.gBtnGarden, () => this.appDispatcher(EventName.OPEN_PET_BUILDING_PANEL));
  }

  override active(): void {
    super.active();
    for (const news of [EventName.PET_LIST_UPDATE, EventName.PET_ADD, EventName.PET_DEL])
      this.listenPerFrame(news, this.refresh);
    this.listen(PetHeadItem.PET_HEAD_CLICK_EVENT, ({ data: vo }) =>
      this.appDispatcher(EventName.OPEN_PET_DETAIL_VIEW, { vo, list: this.pets }),
    );
    this.refresh();
  }

  /** Removes the page from the stage. If it were only hidden, the effects of its heads would keep running. */
  override hide(): void {
    this.removeFromParent();
  }

  private refresh(): void {
    const manager = PetManager.getInstance();
    // The result isn't used here. The cells ask the same manager about their dots when they are
    // drawn below.
    manager.hasPetStarUp();
    // Sorts a copy, because `sort` works in place and would reorder the manager's own list.
    // Quality outweighs fight: quality 5 with fight 100 comes before quality 4 with fight 900.
    this.pets = [...manager.getPetVoList()].sort(byPetWorth);
    this.gList.updateData(this.pets);
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(TEXT_COUNT, this.pets.length, param(MAX_PETS_PARAM));
    BeautyTipsManager.showIfNone(this, this.pets.length, TEXT_NO_PETS);
  }
}
