import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { PetHatchManager } from './PetHatchManager';
import { PetHatchNestItem } from './PetHatchNestItem';

const NESTS = 6;
const ROWS = 3;

export class PetHatchTabView extends PopTabView {
  gImgBg: Image;
  gBtnGallery: SimpleButton;
  private readonly cells = Array.from({ length: NESTS }, () => new PetHatchNestItem());

  constructor() {
    super('skins.petHatchTabView');
    this.gImgBg.loadByURL(UrlManager.getPetHatchBg());
    for (const [at, cell] of this.cells.entries()) this.addChild(cell).x = 64 + 293 * (at % 2);
    this.onTap(this.gBtnGallery, () => this.appDispatcher(EventName.OPEN_PET_SHOWALL_VIEW));
  }

  /** On a tall screen, the additional height is spread around the rows of nests. */
  override grow(room: number): void {
    super.grow(room);
    for (const [at, cell] of this.cells.entries()) {
      const row = Math.floor(at / 2);
      cell.y = 236 + 266 * row + Math.round((room * (row + 0.5)) / ROWS);
    }
  }

  override active(): void {
    super.active();
    for (const news of [
      EventName.PET_HATCH_ADD_EGG,
      EventName.PET_HATCH_TAKE_AWARD,
      EventName.PET_HATCH_UNLOCK_NEST,
      EventName.PET_HATCH_UPDATE,
    ])
      this.listen(news, this.updateChanged);
    const { nestVoList } = PetHatchManager.getInstance();
    for (const [at, cell] of this.cells.entries()) cell.data = nestVoList[at] ?? null;
  }

  /** Removes the page from the stage. If it were only hidden, its eggs would keep rocking. */
  override hide(): void {
    this.removeFromParent();
  }

  /** Updates only the nests that have changed. Each change brings a new record. */
  private updateChanged(): void {
    for (const cell of this.cells) {
      const nest = cell.data && PetHatchManager.getInstance().getNestVo(cell.data.id);
      if (nest && nest !== cell.data) cell.data = nest;
    }
  }
}
