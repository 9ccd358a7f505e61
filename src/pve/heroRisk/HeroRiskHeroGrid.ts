/*
 * Draws heroes and guards alike as heads with a bar, through the common shape Unit. A strip makes
 * cells as needed and reports taps by position. For the party this forms a circle: a tap sets the
 * manager's selectHeroId, the manager sends an event, and whoever listens calls update(), which
 * reads the selection back.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import { Message } from '#ui/message/Message';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { HeroRiskManager } from './HeroRiskManager';
import type { HeroRiskGridGuardVo } from './records';
import { TEXT_DEAD } from './texts';

const DEAD_TINT = 0x555555;

/** A hero of the party, or a guard. */
export interface Unit {
  readonly heroId: number;
  readonly level: number;
  readonly star: number;
  readonly quality: number;
  readonly hp: number;
  readonly maxHp: number;
  readonly isDead?: boolean;
}

/**
 * Joins two sources: hero, level and colour come from the guard table, the troops from the field's
 * record. Whatever is missing becomes 0. Since isDead is left out, show() treats a guard as
 * living.
 */
export function guardUnit(guardId: number, guard?: HeroRiskGridGuardVo): Unit {
  const { heroId = 0, level = 0, color = 0 } = HeroRiskManager.getInstance().getConfigById(guardId) ?? {};
  return { heroId, level, star: 0, quality: color, hp: guard?.hp ?? 0, maxHp: guard?.maxhp ?? 0 };
}

/** The head of a hero with a bar of the troops that he has left. */
export class HeroRiskHeroGrid extends BaseContainer {
  gGroupHead: Group;
  gImgBar: Image;
  gImgGroove: Image;
  gImgDead: Image;
  gImgSelected: Image;
  private gHead: HeroCommonHeadGrid;
  private gBar: UIProgressBar;

  constructor() {
    super('skins.heroRiskHeroGrid');
  }

  protected override configUI(): void {
    this.gHead = this.gGroupHead.addChild(new HeroCommonHeadGrid());
    this.gHead.showName = false;
    this.gBar = UIManager.createProgressBar(this.gImgBar, this.gImgGroove);
  }

  show({ heroId, level, quality, star, hp, maxHp, isDead = false }: Unit, isSelected = false): void {
    this.gHead.setData(heroId, level, quality, star);
    // Cells are reused, so each property is set in both directions. A cell that last showed a dead
    // hero gets the white tint and its bar back here.
    this.gHead.headTint = isDead ? DEAD_TINT : 0xffffff;
    this.gBar.setValue(hp, maxHp);
    this.gBar.visible = !isDead;
    this.gImgDead.visible = isDead;
    this.gImgSelected.visible = isSelected;
  }
}

/** Shows a cell for each unit in a group of the skin. */
export class UnitStrip {
  private readonly cells: HeroRiskHeroGrid[] = [];

  constructor(
    private readonly group: Group,
    private readonly onPick: (at: number) => void,
  ) {}

  /**
   * Cells are added but not removed: after five units, a call with three hides cells 3 and 4 and
   * keeps them for later.
   */
  show(units: readonly Unit[], selected: number): void {
    while (this.cells.length < units.length) {
      // Taken before the push, so it is the new cell's own index, and the tap handler keeps it for
      // good.
      const at = this.cells.length;
      const cell = this.group.addChild(new HeroRiskHeroGrid());
      cell.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.onPick(at));
      this.cells.push(cell);
    }
    this.cells.forEach((cell, at) => {
      cell.visible = at < units.length;
      if (cell.visible) cell.show(units[at], at === selected);
    });
  }
}

/** The party. A tap on a hero makes him fight next. */
export class PartyStrip extends UnitStrip {
  constructor(group: Group) {
    super(group, (at) => {
      const manager = HeroRiskManager.getInstance();
      // The position is looked up at the time of the tap. That works because update() passes
      // heroList on in its own order, so cell and hero have the same index.
      const hero = manager.data?.heroList[at];
      if (hero?.isDead) Message.say(TEXT_DEAD);
      else if (hero) manager.selectHeroId = hero.heroId;
    });
  }

  /**
   * With all heroes dead selectHeroId is 0, findIndex gives -1 and no cell is marked. Without data
   * the party is empty and every cell is hidden.
   */
  update(): void {
    const { data, selectHeroId } = HeroRiskManager.getInstance();
    const party = data?.heroList ?? [];
    this.show(
      party,
      party.findIndex(({ heroId }) => heroId === selectHeroId),
    );
  }
}
