/*
 * Draws a soul that a hero may wear, with its present wearer, its fight value and the difference
 * to the worn soul. Each row gets a `SoulOffer` that names the target slot as well, so `send` can
 * build the whole command from the row's own data.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { FightChange } from '#ui/item/FightChange';
import type { PropGrid } from '#ui/item/PropGrid';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { SoulOp } from './messages';
import { TEXT_REPLACE, TEXT_TAKE_OFF } from './texts';

const TEXT_PUT_ON = 44035;
/** The width for the names of the soul and its wearer. */
const NAMES_WIDTH = 276;

/**
 * `heroId` and `pos` name the slot to be changed. The hero who wears the offered soul now is in
 * `soul.heroId`.
 */
export interface SoulOffer {
  readonly heroId: number;
  readonly pos: number;
  readonly soul: PropVo;
  /** The soul that the slot holds now. In the row above the list, it is `soul` itself. */
  readonly worn: PropVo | null;
}

export class DragonSoulWearItemView extends BaseItemRenderer<SoulOffer> {
  gImgBg: Image;
  gGrid: PropGrid;
  gNames: Group;
  gTxtName: Label;
  gTxtWearer: Label;
  gFight: ImageFront;
  gChange: FightChange;
  gBtnWear: SimpleButton;

  constructor() {
    super('skins.dragonSoulWearItemView');
    this.onTap(this.gBtnWear, this.send);
  }

  protected override drawRow(offer: SoulOffer): void {
    const { soul, worn } = offer;
    // Compares objects, not ids, so the worn row must be given the very same object twice.
    const isWorn = soul === worn;
    this.gGrid.setDataByPropVo(soul);
    this.gTxtName.htmlText = soul.colorName;
    this.gTxtWearer.htmlText = HeroManager.getInstance().getOneHeroInfoMsg(soul.heroId)?.colorName ?? '';
    // Done after both names are set, because the width depends on them. Names 345 wide are scaled
    // to 276 / 345 = 0.8, and short ones are not enlarged.
    this.gNames.scale.set(Math.min(1, NAMES_WIDTH / this.gNames.width));
    this.gFight.setText(soul.fight, 'font_fightHero', -5);
    // An empty slot counts as 0. A soul of 900 shows 150 against a worn one of 750, and 900
    // against none.
    this.gChange.change = soul.fight - (worn?.fight ?? 0);
    this.gBtnWear.source = isWorn ? 'skin_button_json.skin_button_4_png' : 'skin_button_json.skin_button_5_png';
    this.gBtnWear.textId = isWorn ? TEXT_TAKE_OFF : worn ? TEXT_REPLACE : TEXT_PUT_ON;
  }

  private send(): void {
    const { heroId, pos, soul, worn } = this.data;
    // Taking off needs just the slot. Putting on also names the soul and the hero who has it now,
    // since it may come from another hero.
    const change =
      soul === worn ? { opType: SoulOp.TAKE_OFF } : { opType: SoulOp.PUT_ON, itemId: soul.id, oldHeroId: soul.heroId };
    this.appDispatcher(EventName.SEND_DRAGON_SOUL_WEAR, { heroId, pos, ...change });
  }
}
