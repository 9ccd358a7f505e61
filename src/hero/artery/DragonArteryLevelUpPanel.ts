/*
 * Opens for a known hero, passes the hero to showLevels for the two heads, and brings in the
 * title, heads and description one after the other. While gIsAnimating is set, a tap can't close
 * the panel. deActive ends what showPanel started: the looping light and the tweens.
 */
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroHeadStarView } from '../head/HeroHeadStarView';
import { HeroManager } from '../own/HeroManager';
import { addHead, showLevels } from './heads';

const TITLE_EFFECT = 1509;
const ENTRANCE = 300;

/** Shows what a hero has gained by entering a slot. */
export class DragonArteryLevelUpPanel extends PopPanel {
  gGroupTitle: Group;
  gGroupHeads: Group;
  gGroupDesc: Group;
  gGroupOwn: Group;
  gGroupLent: Group;
  private gOwn: HeroHeadStarView;
  private gLent: HeroHeadStarView;
  private gLight: LoopingEffect;
  private gIsAnimating: boolean;

  constructor() {
    super('skins.dragonArteryLevelUpPanel', { ...Frame.BARE, bgType: 11 });
    this.gOwn = addHead(this.gGroupOwn);
    this.gLent = addHead(this.gGroupLent);
    this.gLight = new LoopingEffect(TITLE_EFFECT, (effect) => effect.showEffect(319, 60, this.gGroupTitle, 0));
    this.gBgMask.touchEnabled = true;
    this.onTap(this, this.onMaskTouchHandlder);
  }

  showPanel(heroId: number): void {
    const hero = HeroManager.getInstance().getOneHeroInfoMsg(heroId);
    // An unknown hero leaves the panel shut.
    if (!hero) return;
    this.open();
    showLevels(hero, this.gOwn, this.gLent);
    this.gLight.shown = true;
    this.gIsAnimating = true;
    // Each group starts hidden at double size and shrinks to normal. The waits are 0, 300 and 600,
    // so the third entrance ends at 900.
    const entrances = this.groups.map((group, at) => {
      group.visible = false;
      group.scale.set(2);
      return tween(group.scale, { replace: true })
        .wait(at * ENTRANCE)
        .call(() => (group.visible = true))
        .to({ x: 1, y: 1 }, ENTRANCE, ease.quad.in);
    });
    // The last tween is also the last to end, so its end lets taps close the panel.
    entrances.pop()?.call(() => (this.gIsAnimating = false));
  }

  override deActive(): void {
    super.deActive();
    this.gLight.shown = false;
    // The tweens run on the scale objects, not on the groups, so the scales are what has to be
    // stopped.
    for (const group of this.groups) stopTweens(group.scale);
  }

  protected override onMaskTouchHandlder(): void {
    if (!this.gIsAnimating) this.close();
  }

  private get groups(): Group[] {
    return [this.gGroupTitle, this.gGroupHeads, this.gGroupDesc];
  }
}
