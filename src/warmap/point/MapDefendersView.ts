import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapDefendingHeadView2 } from './MapDefendingHeadView2';

const TEXT_TROOPS = 44053;
const PLACES = 6;

/** The army that holds a resource point or a village. */
export class MapDefendersView extends BaseContainer {
  gPlaces: Group;
  gFight: ImageFront;
  gTxtTroops: Label;
  private heads: MapDefendingHeadView2[];

  constructor() {
    super('skins.mapDefendersView');
  }

  protected override configUI(): void {
    this.heads = Array.from({ length: PLACES }, () => this.gPlaces.addChild(new MapDefendingHeadView2()));
  }

  show({ defendingTeam, totalFight, teamLeftHp }: MapCheckVo): void {
    this.clearHeads();
    const [army = []] = defendingTeam.values();
    for (const { place, heroConfigVo, quality, level, leftHp, totalHp } of army) {
      this.heads[place - 1]?.setData(heroConfigVo, quality, level, leftHp, totalHp);
    }
    this.gFight.setText(totalFight, 'front_signIn');
    this.gTxtTroops.text = LanguageUtil.getLanguage(TEXT_TROOPS) + teamLeftHp;
  }

  clearHeads(): void {
    for (const head of this.heads) head.reset();
  }
}
