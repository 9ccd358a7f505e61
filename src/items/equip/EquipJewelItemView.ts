/*
 * Shows one jewel hole of a piece and lets the player fill it, change its jewel or empty it. The
 * tab page passes in the hole and its piece through `updateView`, which sets the texts, the lock
 * and the buttons together. Taps then work on the hole and piece stored last, and go out as events
 * on the bus.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { PropType } from '#core/const/PropType';
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroUtil } from '#hero/own/HeroUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { EquipJewelVo } from '../prop/EquipJewelVo';
import { PropConst } from '../prop/PropConst';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';
import { type EquipJewelGrid, jewelLine } from './EquipJewelGrid';
import { EquipSystemManager } from './EquipSystemManager';

const TEXT_REPLACE = 33114;
const TEXT_HOLE = 56015;
const TEXT_INLAY = 56016;
const TEXT_COMPOSE = 994202;
const TEXT_NEEDS_QUALITY = 994203;
const SOUND = 3004;
/**
 * With a jewel the operate button moves up to leave room for the remove button; without one it
 * stands alone.
 */
const BUTTON_Y = { upper: 9, alone: 36 };

const { getLanguage } = LanguageUtil;

/** One jewel hole of a piece: filled, empty, or locked because only better pieces have it. */
export class EquipJewelItemView extends BaseContainer {
  gGrid: EquipJewelGrid;
  gImgLock: Image;
  gTxtName: Label;
  gTxtProperty: Label;
  gTxtDefault: Label;
  gBtnOperate: SimpleButton;
  gBtnRemove: SimpleButton;
  private gHole: EquipJewelVo | null;
  private gPiece: PropVo;

  constructor() {
    super('skins.equipJewelItemView');
  }

  protected override configUI(): void {
    this.gHole = null;
    this.onTap(this.gBtnOperate, this.operate);
    this.onTap(this.gBtnRemove, this.takeOut);
  }

  get jewelVo(): EquipJewelVo | null {
    return this.gHole;
  }

  /**
   * Comes from the grid, so it is known even where the piece has no such hole: the grid then holds
   * the colour from the config.
   */
  get jewelType(): number {
    return this.gGrid.jewelType;
  }

  /** `index` counts the holes from 1. */
  updateView(hole: EquipJewelVo | null, piece: PropVo, index: number): void {
    this.gHole = hole;
    this.gPiece = piece;
    const limits = PropManager.getInstance().getEquipPropConfigData(piece.tid)?.holeQualityLimit;
    // The limits are pairs of colour and quality, counted from 0, so hole 3 reads `limits[2]`. A
    // piece without that entry gets 0 for both.
    const [colour, quality] = limits?.[index - 1] ?? [0, 0];
    const jewel = hole?.propConfigVo;
    this.gGrid.setData(hole, colour);
    this.gTxtName.htmlText = jewel?.colorName ?? '';
    this.gTxtProperty.htmlText = jewel ? jewelLine(jewel.tid) : '';
    // A null hole counts as locked too.
    this.gImgLock.visible = !hole?.isUnlock;
    this.gBtnRemove.visible = !!jewel;
    this.gBtnOperate.y = jewel ? BUTTON_Y.upper : BUTTON_Y.alone;
    // A jewel wins over the lock state; after that an unlocked hole offers inlaying, and the rest
    // offer composing.
    this.gBtnOperate.label = getLanguage(jewel ? TEXT_REPLACE : hole?.isUnlock ? TEXT_INLAY : TEXT_COMPOSE);
    if (jewel) this.gTxtDefault.text = '';
    else if (hole?.isUnlock) {
      const name = PropConst.getPropTypeName(PropType.JEWEL, hole.jewelType) + getLanguage(TEXT_HOLE);
      this.gTxtDefault.htmlText = HtmlUtil.sizeColor(name, ColorUtil.getJewelColorStr(hole.jewelType));
    } else {
      // `quality` is used in this branch alone, to name the quality that the hole asks for.
      const name = HtmlUtil.color(HeroUtil.getQualityName(quality), ColorUtil.getPropColorStr(quality));
      this.gTxtDefault.htmlText = getLanguage(TEXT_NEEDS_QUALITY, name);
    }
    this.checkTipsIcon();
  }

  checkTipsIcon(): void {
    // Stands apart from `updateView` so that the page can renew the mark without drawing the row
    // again.
    this.gBtnOperate.marked = EquipSystemManager.getInstance().checkJewelCanReplace(this.gHole);
  }

  private operate(): void {
    SoundUtil.playEffectSound(SOUND);
    if (this.gHole) this.appDispatcher(EventName.OPEN_JEWEL_SELECT_PANEL, { jewelVo: this.gHole, propVo: this.gPiece });
    else this.appDispatcher(EventName.OPEN_EQUIP_COMPOSE_PANEL);
  }

  private takeOut(): void {
    const { gPiece: piece } = this;
    const { heroId, id: equipPropId } = piece;
    // The remove button is visible only while the hole has a jewel, so 0 is merely a fallback that
    // satisfies the type.
    const hole = this.gHole?.hole ?? 0;
    SoundUtil.playEffectSound(SOUND);
    // A change of the hero's equipment may concern something else, so the attempt also waits until
    // this hole has no jewel id. The check uses the piece held at the time of the tap, even if the
    // row has since moved to another.
    attempt(EventName.UNLOAD_JEWEL, { heroId, equipPropId, hole }).until(
      HeroManager.getInstance(),
      EventName.HERO_EQUIP_VO_CHANGE,
      () => !piece.jewelList[hole]?.tempId,
    );
  }
}
