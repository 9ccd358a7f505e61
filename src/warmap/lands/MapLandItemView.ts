/*
 * Draws one row of a list of lands or bookmarks: a picture, the level and kind of the tile, its
 * position and two buttons. The list hands the row over as data, and drawRow fills the labels and
 * chooses the picture with the two functions at the end. A tap on a button sends a bubbling event
 * that carries the place, so a view around the list can act on it without a listener on the single
 * row.
 */
import { MapType } from '#core/const/MapType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapBaseVo } from '../tile/MapBaseVo';
import { MapConst } from '../tile/MapConst';

/** The levels of cities that have a picture for each camp. Other cities have one picture for all camps. */
const CAMP_PICTURES = { from: 51, to: 89 };

export interface Place extends MapBaseVo {
  readonly type: number;
  readonly level: number;
  readonly camp: number;
}

/**
 * The flag decides whether the row shows its delete button, so lands can't be deleted from the
 * list.
 */
export interface LandRow {
  readonly place: Place;
  readonly isBookmark: boolean;
}

/** A land or a bookmark. Its events bubble, and carry the place. */
export class MapLandItemView extends BaseItemRenderer<LandRow> {
  static readonly MOVE_TO_POINT = 'MOVE_TO_POINT';
  static readonly DELETE_POINT = 'DELETE_POINT';
  static readonly HEIGHT = 76;

  gGroupPicture: Group;
  gImgPoint: Image;
  gLblLevel: Label;
  gLblPos: Label;
  gBtnGo: SimpleButton;
  gBtnDelete: SimpleButton;

  constructor() {
    super('skins.mapLandItemView');
    // Both handlers read itemVo at the time of the tap, so a row that has been given new data
    // sends its present place.
    this.onTap(this.gBtnGo, () => this.dispatchEventWith(MapLandItemView.MOVE_TO_POINT, true, this.itemVo));
    this.onTap(this.gBtnDelete, () => this.dispatchEventWith(MapLandItemView.DELETE_POINT, true, this.itemVo));
    // drawRow fits the picture at once, but one that still has to load gets its size later, so it
    // is fitted again then.
    this.gImgPoint.addEventListener(EngineEvent.COMPLETE, this.fitPicture, this);
  }

  get itemVo(): Place {
    return this.data.place;
  }

  protected override drawRow(row: LandRow): void {
    const { place, isBookmark } = row;
    const level = `${levelOf(place)}${LanguageUtil.getLanguage(TEXT_LEVEL_UNIT)}`;
    const kind = MapConst.isFieldBoss(place.type) ? '' : MapConst.getMapTypeName(place.type);
    // A place without a level shows its kind alone. A field boss has an empty kind, so only his
    // level is shown.
    this.gLblLevel.text = place.level > 0 ? `${level}${kind}` : kind;
    this.gLblPos.text = place.posStr;
    this.gBtnDelete.visible = isBookmark;
    this.gImgPoint.source = pictureOf(place);
    this.fitPicture();
  }

  private fitPicture(): void {
    const { gImgPoint: picture, gGroupPicture: room } = this;
    // The 1 keeps small pictures from being enlarged. In a room of 80 by 60, a picture of 160 by
    // 100 gets min(1, 0.5, 0.6) = 0.5, becomes 80 by 50 and stands at (0, 5).
    const scale = Math.min(1, room.width / picture.width, room.height / picture.height);
    picture.scale.set(scale);
    picture.position.set((room.width - picture.width * scale) / 2, (room.height - picture.height * scale) / 2);
  }
}

/**
 * Monsters and field bosses show a level that the store derives from the tile's own. Other places
 * show theirs unchanged.
 */
function levelOf({ type, level }: Place): number {
  const store = WarfareMapManager.getInstance();
  if (type === MapType.MONSTER) return store.realManorMaxLvl(level);
  return MapConst.isFieldBoss(type) ? store.getMingZhenRealLvl(level) : level;
}

function pictureOf({ type, level, camp }: Place): string | null {
  if (MapConst.isFieldBoss(type)) return `boss_json.boss_${type}_png`;
  // Both ends count: levels 51 and 89 pass their camp on, while 50 and 90 pass 0. Without a
  // picture for the tile, the result is null.
  const showsCamp = level >= CAMP_PICTURES.from && level <= CAMP_PICTURES.to;
  return MapConst.getTilePicture(type, level, showsCamp ? camp : 0)?.source ?? null;
}
