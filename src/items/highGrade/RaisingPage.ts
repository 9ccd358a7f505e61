import { LayerManager } from '#core/app/LayerManager';
import type { Image } from '#core/picture/Image';
import { SoundUtil } from '#core/sound/SoundUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { PopTabView } from '#ui/base/PopTabView';
import { shortFor } from '#ui/cost/price';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import type { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import type { PropRow } from '#ui/item/PropRow';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { tellShortage } from '../shortage/tellShortage';
import type { PricedConfigVo } from './configs';
import { wornPiece } from './wornPiece';

const TEXT_SHORT = 32920;
export const SOUND_SUCCESS = 3007;
const BANNER_Y = 450;

const isAbout = (answer: { heroId: number; equipId: number }, heroId: number, equipId: number) =>
  answer.heroId === heroId && answer.equipId === equipId;

type Reply = 'HIGH_GRADE_EQUIP_UPGRADE_CALLBACK' | 'HIGH_GRADE_EQUIP_UPSTAR_CALLBACK';

/**
 * The base of the pages for levels and for stars: it shows the piece and the price, and sends one request at a time.
 */
export abstract class RaisingPage extends PopTabView {
  gImgBg: Image;
  /** Holds the price and the buttons. */
  gGroupCost: Group;
  gCosts: PropRow;
  /** Replaces `gGroupCost` when the piece can't be raised any more. */
  gGroupFull: Group;
  protected piece: PropVo;

  constructor(
    skinName: string,
    private readonly reply: Reply,
    private readonly banner: SuccessEffectType,
  ) {
    super(skinName);
    SuccessEffect.preLoad(banner);
  }

  /** The row with the price of the next step; null if there is no next step. */
  protected abstract get price(): PricedConfigVo | null;
  protected abstract draw(): void;
  protected abstract markButtons(): void;
  protected abstract celebrate(): void;

  override show([piece]: readonly PropVo[]): void {
    this.piece = piece;
    this.refresh();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(this.reply, ({ data }) => {
      if (!isAbout(data, this.piece.heroId, this.piece.id)) return;
      this.refresh();
      this.celebrate();
    });
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.drawPrice);
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.drawPrice);
  }

  /** Whether the player can pay. If not, he reads what he lacks and where to get it. */
  protected canAfford(): boolean {
    const short = shortFor(this.price?.costArray ?? []);
    if (!short) return true;
    tellShortage(short, { text: LanguageUtil.getLanguage(TEXT_SHORT), way: 'tips' });
    return false;
  }

  protected ask(request: (ids: { heroId: number; equipId: number }) => Attempt): void {
    const { heroId, id } = this.piece;
    request({ heroId, equipId: id }).until(this.reply, ({ data }) => isAbout(data, heroId, id));
  }

  protected showBanner(): void {
    const { banner } = this;
    const { stage, subPopLayer } = LayerManager;
    SuccessEffect.showEffectOnlyOne(`onlyOne${banner}`, banner, stage.width / 2, BANNER_Y, subPopLayer);
    SoundUtil.playEffectSound(SOUND_SUCCESS);
  }

  private refresh(): void {
    this.piece = wornPiece(this.piece);
    this.draw();
    this.drawPrice();
  }

  private drawPrice(): void {
    const { price } = this;
    this.gGroupCost.visible = price !== null;
    this.gGroupFull.visible = price === null;
    this.gCosts.show(price?.costArray ?? [], (cell) => {
      cell.showCost = true;
    });
    this.markButtons();
  }
}
