/*
 * Shows an army as a numbered icon and a grid of hero heads, or a tip if there is no army.
 * `setData` resets the row before it fills it, so an item can be used again. The item's height
 * grows with the lines of heads, so that a list can stack items of different sizes.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { heroRows } from '#hero/config/heroRows';
import { HeroMiniHeadItem } from '#hero/head/HeroMiniHeadItem';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { teamIconOf } from '../defence/teamIcon';
import type { MapAttackArmyMsgVo, MapAttackHeroMsgVo } from './messages';

const PITCH = 121;
/** A full army in one line would be too small to read. */
const PER_LINE = 4;
const LINE = 156;
/** The highest number for which there is a picture of a shield. */
const LAST_ICON = 6;

/**
 * A hero without a config row gets an empty head, which still takes up its place in the grid.
 */
function headOf({ heroId, level, soldiers, totalSoldiers, quality }: MapAttackHeroMsgVo): HeroMiniHeadItem {
  const head = new HeroMiniHeadItem();
  const config = heroRows.table.get(heroId);
  if (!config) return head;
  const { name, headpic, armType: heroType } = config;
  const state = { lv: level.value, soldiers, maxSoldiers: totalSoldiers, quality: quality.value };
  head.setData({ heroId, name, headpic, heroType, ...state });
  return head;
}

/** One army of a scouted city. */
export class InvestigateDetailsItem extends BaseContainer {
  static readonly HEIGHT = 181;

  gArmyIcon: Image;
  gHeroes: Group;
  gTxtTip: Label;

  constructor() {
    super('skins.InvestigateDetailsItemSkin');
  }

  setData(armyNumber: number, army: MapAttackArmyMsgVo | null): void {
    this.reset();
    this.gTxtTip.visible = !army;
    if (!army) return;
    const { gHeroes } = this;
    this.gArmyIcon.source = teamIconOf(Math.min(armyNumber, LAST_ICON));
    for (const [at, hero] of army.heroList.entries()) {
      // The sixth hero, at index 5, goes to x = 121 and y = 156.
      gHeroes.addChild(headOf(hero)).position.set((at % PER_LINE) * PITCH, Math.floor(at / PER_LINE) * LINE);
    }
    // `HEIGHT` already includes the first line. Five heroes need two lines, so 181 becomes 337.
    // The `max` keeps an army without heroes from shrinking the row.
    this.height += Math.max(0, Math.ceil(army.heroList.length / PER_LINE) - 1) * LINE;
  }

  reset(): void {
    this.height = InvestigateDetailsItem.HEIGHT;
    this.gArmyIcon.source = null;
    this.gHeroes.removeChildren();
  }
}
