import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapDefendingHeadView2 } from './MapDefendingHeadView2';

const TEXT_TROOPS = 44053;
const PLACES = 6;
/** The height of the army, which isn't needed where nobody defends the tile. */
const ARMY_HEIGHT = 130;
/** The width between the words for power and for troops. */
const FIGHT_ROOM = 144;

/** The army that holds a resource point or a village. */
export class MapDefendersView extends BaseContainer {
  gArmy: Group;
  gTxtNobody: Label;
  gPlaces: Group;
  gFight: ImageFront;
  gTxtTroops: Label;
  private heads: MapDefendingHeadView2[];

  constructor() {
    super('skins.mapDefendersView');
  }

  protected override configUI(): void {
    this.heads = Array.from({ length: PLACES }, () => this.gPlaces.addChild(new MapDefendingHeadView2()));
    this.gFight.setCallback(() => this.gFight.scale.set(Math.min(1, FIGHT_ROOM / this.gFight.width)));
  }

  show({ defendingTeam, totalFight, teamLeftHp }: MapCheckVo): void {
    this.clearHeads();
    const [army = []] = defendingTeam.values();
    this.gArmy.visible = army.length > 0;
    this.gTxtNobody.visible = !army.length;
    for (const { place, heroConfigVo, quality, level, leftHp, totalHp } of army) {
      this.heads[place - 1]?.setData(heroConfigVo, quality, level, leftHp, totalHp);
    }
    this.gFight.setText(totalFight, 'front_signIn');
    this.gTxtTroops.text = LanguageUtil.getLanguage(TEXT_TROOPS) + teamLeftHp;
  }

  /** The height that the window doesn't need if nobody defends the tile. */
  get spare(): number {
    return this.gArmy.visible ? 0 : ARMY_HEIGHT;
  }

  clearHeads(): void {
    for (const head of this.heads) head.reset();
  }
}
