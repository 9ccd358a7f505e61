import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { ComSelectHeroItem } from '../head/ComSelectHeroItem';
import type { HeroVo } from '../own/HeroVo';
import { troopsOf } from './ArmySource';

const TEXT_DISPLACED = 7404003;
const TAKEN_TINT = 0x808080;

export interface MapSelectHeroVo {
  readonly heroVo: HeroVo;
  /** The army in which the hero stands; missing if it is this army, or none. */
  readonly embattleId?: number;
  readonly heroDisplace: boolean;
}

/** A hero's card in an army's picker, with his troops. A band across it says why he can't be chosen. */
export abstract class ArmyHeroCard extends BaseItemRenderer<MapSelectHeroVo | null> {
  gTakenGroup: Group;
  gTxtTaken: Label;
  private readonly card = this.addChildAt(new ComSelectHeroItem(), 0);

  constructor(private readonly troopsType: number) {
    super('skins.armyHeroCard');
  }

  protected override drawRow(offer: MapSelectHeroVo | null): void {
    if (!offer) return;
    const { card, otherId } = this;
    const isTaken = otherId > 0 || offer.heroDisplace;
    card.data = offer.heroVo;
    card.tint = isTaken ? TAKEN_TINT : 0xffffff;
    card.gHpProgress.visible = true;
    card.gHpProgress.setValue(troopsOf(offer.heroVo, this.troopsType), offer.heroVo.totalHp);
    this.gTakenGroup.visible = isTaken;
    this.gTxtTaken.text = otherId ? this.nameOfArmy(otherId) : LanguageUtil.getLanguage(TEXT_DISPLACED);
  }

  get heroVo(): HeroVo | null {
    return this.gItemData?.heroVo ?? null;
  }

  get otherId(): number {
    return this.gItemData?.embattleId ?? 0;
  }

  protected abstract nameOfArmy(armyId: number): string;
}
