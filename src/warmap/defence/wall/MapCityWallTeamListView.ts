/*
 * Shows one army as a team icon with a row of heads, or with an add button while nobody stands
 * there. setData and reset change the held army, and both redraw through setList. A formation
 * event for the same army redraws it as well, and a tap hands that army to the formation window.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { ARMY_PLACES } from '../../army/armyRules';
import type { MapEmbattleVo } from '../../army/MapEmbattleVo';
import { teamIconOf } from '../teamIcon';
import { MapDefendingHeadView } from './MapDefendingHeadView';

/** The army on the player's wall. A tap anywhere on the row opens its formation. */
export class MapCityWallTeamListView extends BaseContainer {
  static readonly HEIGHT = 181;

  gImgTeam: Image;
  gHeads: Group;
  gBtnAdd: SimpleButton;
  gBtnEmbattle: SimpleButton;
  private heads: MapDefendingHeadView[];
  private army: MapEmbattleVo | null;

  constructor() {
    super('skins.mapCityWallTeamListView');
  }

  protected override configUI(): void {
    this.heads = ARMY_PLACES.map(() => this.gHeads.addChild(new MapDefendingHeadView()));
    for (const head of this.heads) head.shownAt = this.gHeads.scale.x;
    for (const part of [this.gHeads, this.gBtnAdd, this.gBtnEmbattle]) this.onTap(part, this.openFormation);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.SEND_MAP_EMBATTLE, ({ data }) => {
      // With no army held, the right side is undefined, so an event that carries an id does not
      // match.
      if (data.embattleId === this.army?.embattleId) this.setList();
    });
  }

  setData(team: number, army: MapEmbattleVo): void {
    this.gImgTeam.source = teamIconOf(team);
    this.army = army;
    this.setList();
  }

  hasTeamDefend(): boolean {
    // A place whose heroId is 0 counts as empty, so the length of heroList says nothing about how
    // many heroes defend.
    return !!this.army?.heroList.some(({ heroId }) => heroId);
  }

  openFormation(): void {
    if (this.army) this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL, this.army);
  }

  reset(): void {
    this.gImgTeam.reset();
    this.army = null;
    this.setList();
  }

  private setList(): void {
    const heroes = this.army?.heroList.map(({ heroVo }) => heroVo) ?? [];
    this.heads.forEach((head, at) => {
      const hero = heroes[at];
      // Each head is cleared first, because its setData returns without a change when there is no
      // hero config. Otherwise an emptied place would keep its former hero.
      head.reset();
      if (hero) head.setData(hero.heroConfigVo, hero.level, hero.leftBingli, hero.totalHp, hero.heroId, hero.quality);
    });
    // One hero with a config is enough to show the heads and the embattle button and to hide the
    // add button.
    const isManned = heroes.some((hero) => hero?.heroConfigVo);
    this.gBtnAdd.visible = !isManned;
    this.gHeads.visible = isManned;
    this.gBtnEmbattle.visible = isManned;
  }
}
