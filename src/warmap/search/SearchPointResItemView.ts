/*
 * Draws one selectable card for a kind of tile and reports when it is chosen. A tap goes through
 * `setSelectd`, which changes the look and sends the event, while `setSelectStates` changes the
 * look alone. The card knows nothing of its neighbours, so clearing them is left to the listener.
 */
import { MapType } from '#core/const/MapType';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { PointResVo } from './PointResVo';

const PICTURES: Readonly<Record<number, string | undefined>> = {
  [MapType.WOOD]: 'warfareMapSearch_json.warfareMapSearch_wood_png',
  [MapType.FARM]: 'warfareMapSearch_json.warfareMapSearch_farm_png',
  [MapType.ORE]: 'warfareMapSearch_json.warfareMapSearch_ore_png',
  [MapType.MONSTER]: 'warMap_json.warMap_monster_png',
  [MapType.VILLAGE]: 'warfareMapSearch_json.warfareMapSearch_stockade_png',
};

/** One kind of tile in the search. */
export class SearchPointResItemView extends BaseContainer {
  static readonly SELECT_POINT_RES = 'SELECT_POINT_RES';

  gChosen: Image;
  gPicture: Image;
  gTxtName: Label;

  constructor(private readonly kind: PointResVo) {
    super('skins.searchPointResItem');
    // A kind without an entry in the table gets no picture, but still has its name.
    this.gPicture.source = PICTURES[kind.type] ?? null;
    this.gTxtName.text = kind.name;
    this.setSelectStates(false);
    this.onTap(this, () => this.setSelectd(true));
  }

  get isSelectd(): boolean {
    // The visibility of the mark is the state itself; there is no separate flag to keep in step.
    return this.gChosen.visible;
  }

  get resType(): number {
    return this.kind.type;
  }

  getPointResData(): PointResVo {
    return this.kind;
  }

  setSelectd(selected: boolean, force = false): void {
    // A tap on a card that is already chosen ends here, unless `force` asks for the event again.
    if (selected === this.isSelectd && !force) return;
    this.setSelectStates(selected);
    if (selected)
      this.dispatchEventWith(SearchPointResItemView.SELECT_POINT_RES, false, { pointResData: this.kind, item: this });
  }

  /** Shows the kind as chosen or not, without sending an event. */
  setSelectStates(selected: boolean): void {
    this.gChosen.visible = selected;
    this.gTxtName.textColor = selected ? 0xf7ef71 : 0x9d8b71;
  }
}
