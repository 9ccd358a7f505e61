import { Group } from '#engine/layout/Group';
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import type { TeamHero } from './ownTeams';

const COVERS = { hidden: 'tournament_json.place_hidden_png', locked: 'tournament_json.place_locked_png' };

/** The picture for a hero who is hidden from the player, or for a place that is locked. */
export type Cover = keyof typeof COVERS;

/** A place of a tournament's team, 104 × 128. */
export class TeamHeroHead extends HeroCommonHeadGrid {
  constructor() {
    super();
    this.showArmyType = false;
    this.gImgNoHero.source = 'tournament_json.place_empty_png';
  }

  show(hero: TeamHero | null | undefined, cover?: Cover): void {
    if (hero && !cover) this.setData(hero.heroId, hero.level, hero.quality, hero.star);
    else this.data = null;
    this.gImgNoHero.source = cover ? COVERS[cover] : 'tournament_json.place_empty_png';
  }
}

/** The six places of a team. */
export class TeamHeads extends Group {
  perLine = PLACES.length;
  pitch = 88;
  headScale = 0.8;
  named = true;
  /** The class of the heads. A mode can replace it before the first `show`. */
  Head = TeamHeroHead;
  private heads?: TeamHeroHead[];

  /** Shows the heroes by place. */
  show(heroes: readonly (TeamHero | null | undefined)[], cover?: Cover): void {
    this.heads ??= PLACES.map((_, at) => this.makeHead(at));
    for (const [at, head] of this.heads.entries()) head.show(heroes[at], cover);
  }

  private makeHead(at: number): TeamHeroHead {
    const { perLine, pitch } = this;
    const head = this.addChild(new this.Head());
    head.showName = this.named;
    head.scale.set(this.headScale);
    head.shownAt = this.headScale;
    head.position.set((at % perLine) * pitch, Math.floor(at / perLine) * pitch);
    return head;
  }
}
