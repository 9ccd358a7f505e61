/*
 * Shows one envoy of the artery as a head, made once in configUI and given its hero by show, with
 * a mark that is visible just for the lowest envoy.
 */
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { HeroHeadStarView } from '../head/HeroHeadStarView';
import { addHead, showHero } from './heads';

export class DragonArteryEnvoyItem extends BaseContainer {
  gGroupHead: Group;
  gGroupLowest: Group;
  private gHead: HeroHeadStarView;

  constructor() {
    super('skins.dragonArteryEnvoyItem');
  }

  protected override configUI(): void {
    this.gHead = addHead(this.gGroupHead);
  }

  show(heroId: number, isLowest: boolean): void {
    showHero(this.gHead, heroId);
    this.gGroupLowest.visible = isLowest;
  }
}
