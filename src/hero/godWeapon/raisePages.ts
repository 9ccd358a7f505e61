// The four pages of a weapon's window, one for each track.

import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { type GrowthLine, type GrowthTable, growthOf } from '../att/GrowthTable';
import type {
  GodWeaponCastingVo,
  GodWeaponLevelUpVo,
  GodWeaponRaiseVo,
  GodWeaponRefineVo,
  GodWeaponSkillVo,
  RaiseTable,
} from './configs';
import { GodWeaponTrack } from './constants';
import { GodWeaponController } from './GodWeaponController';
import { GodWeaponManager } from './GodWeaponManager';
import { type GodWeaponVo, LEVEL_FIELDS } from './GodWeaponVo';
import type { WeaponSkillCard } from './WeaponSkillCard';
import { TEXT_WEAPON_SHORT } from './weaponTexts';

const TEXT_NEEDS_WEAPON = 1000413;
const TEXT_NEEDS_PLAYER = 7615001;
const TEXT_SIGNET_ROOM = 7615002;
const TEXT_DAMAGE = 7615003;
const TEXT_FIGHT = 7615004;
/**
 * Both lists are indexed by the track's number minus 1, so their order must follow GodWeaponTrack:
 * REFINE is 3 and takes 7615007 and 1000139.
 */
const HEADING_TEXTS = [7615005, 7615006, 7615007, 7615008];
const BUTTON_TEXTS = [2106, 2106, 1000139, 1000137];

const manager = () => GodWeaponManager.getInstance();

/**
 * Meeting the requirement exactly is enough: with 10 needed, 9 gives the message and 10 gives an
 * empty string, which callers read as no obstacle.
 */
const needOf = (has: number, needs: number, text: number): string =>
  has < needs ? LanguageUtil.getLanguage(text, needs) : '';

/**
 * At the top level next is undefined and the line has only its present value; a next value of 0
 * still counts as a value. For damage, 150 and 200 become "1.5%", "2%" and a gain of "+0.5%". The
 * gain stays blank unless the value rises.
 */
function lineOf(text: number, now: number, next: number | undefined, write: (value: number) => string): GrowthLine {
  const line = { name: LanguageUtil.getLanguage(text), now: write(now) };
  if (next === undefined) return line;
  return { ...line, next: write(next), gain: next > now ? `+${write(next - now)}` : '' };
}

/**
 * Holds what the four tracks share: finding the rows, showing price and obstacle, and sending the
 * request. A subclass supplies its table, the values to display and the requirement besides the
 * price. Call show before anything can trigger refresh, which reads the weapon without a check.
 */
abstract class RaisePage<Vo extends GodWeaponRaiseVo> extends PopTabView {
  gTxtHeading: Label;
  gGrowth: GrowthTable;
  gSkill: WeaponSkillCard;
  gTxtNeed: Label;
  gCosts: CostRow;
  gBtnRaise: SimpleButton;
  gTxtTop: Label;
  protected weapon: GodWeaponVo;
  /**
   * Written by refresh and read by raise, so a tap acts on the same requirement that the page
   * displays.
   */
  private obstacle: string;

  constructor(
    private readonly track: GodWeaponTrack,
    private readonly table: RaiseTable<Vo>,
  ) {
    super('skins.godWeaponSkillTabViewSkin');
    this.gBtnRaise.label = LanguageUtil.getLanguage(BUTTON_TEXTS[track - 1]);
    this.onTap(this.gBtnRaise, this.raise);
  }

  override show([weapon]: readonly GodWeaponVo[]): void {
    this.weapon = weapon;
    this.refresh();
  }

  protected abstract showValues(now: Vo, next: Vo | null): void;

  /** What the weapon lacks for the next level, except for the price; empty if nothing. */
  protected abstract obstacleAt(now: Vo): string;

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_GOD_WEAPON_INFO, this.refresh);
    // The casting track compares its requirement with the city level, so a city upgrade can remove
    // an obstacle.
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.refresh);
  }

  private refresh(): void {
    const { weapon, table, track } = this;
    const level = weapon[LEVEL_FIELDS[track]];
    const now = table.get(weapon.id, level);
    // Null at the top of the track, which hides the button and the price and shows gTxtTop
    // instead.
    const next = table.get(weapon.id, level + 1);
    this.gTxtHeading.text = LanguageUtil.getLanguage(HEADING_TEXTS[track - 1], level);
    // Both displays are emptied first, because a subclass fills only one of them and does so only
    // when the current level has a row.
    this.gGrowth.show([]);
    this.gSkill.show(null);
    if (now) this.showValues(now, next);
    // Price and requirement for the next level are in the row of the current one: going from 3 to
    // 4 uses row 3, while row 4 only supplies the values to compare.
    this.obstacle = now && next ? this.obstacleAt(now) : '';
    this.gTxtNeed.text = this.obstacle;
    this.gCosts.show(now && next ? now.itemCost : []);
    this.gBtnRaise.visible = !!next;
    this.gBtnRaise.enabled = !this.obstacle;
    this.gTxtTop.visible = !next;
  }

  /**
   * The obstacle comes before the price, and the command is sent only if neither stands in the
   * way. The level is not changed here; the page redraws on the update event.
   */
  private raise(): void {
    if (this.obstacle) Message.show(this.obstacle);
    else if (this.gCosts.checkEnough(TEXT_WEAPON_SHORT))
      GodWeaponController.getInstance().onSendWeaponRaiseCMDHandler(this.track, this.weapon.id);
  }
}

export class GodWeaponLevelUpTabView extends RaisePage<GodWeaponLevelUpVo> {
  constructor() {
    super(GodWeaponTrack.LEVEL, manager().levels);
  }

  protected showValues(now: GodWeaponLevelUpVo, next: GodWeaponLevelUpVo | null): void {
    const signets = lineOf(TEXT_SIGNET_ROOM, now.carveNum, next?.carveNum, String);
    this.gGrowth.show([...growthOf(now.attList, next?.attList), signets]);
  }

  /**
   * This track asks for nothing but the price.
   */
  protected obstacleAt(): string {
    return '';
  }
}

export class GodWeaponSkillTabView extends RaisePage<GodWeaponSkillVo> {
  constructor() {
    super(GodWeaponTrack.SKILL, manager().skills);
  }

  /**
   * Leaves out the next row, so the card describes only the present skill.
   */
  protected showValues(now: GodWeaponSkillVo): void {
    this.gSkill.show(now);
  }

  protected obstacleAt({ needWeaponLv }: GodWeaponSkillVo): string {
    return needOf(this.weapon.level, needWeaponLv, TEXT_NEEDS_WEAPON);
  }
}

export class GodWeaponRefineTabView extends RaisePage<GodWeaponRefineVo> {
  constructor() {
    super(GodWeaponTrack.REFINE, manager().refinings);
  }

  protected showValues(now: GodWeaponRefineVo, next: GodWeaponRefineVo | null): void {
    // Damage is stored in hundredths of a percent, so 1250 is written as 12.5%.
    this.gGrowth.show([
      lineOf(TEXT_DAMAGE, now.damage, next?.damage, (value) => `${value / 100}%`),
      lineOf(TEXT_FIGHT, now.fight, next?.fight, String),
    ]);
  }

  protected obstacleAt({ needWeaponLv }: GodWeaponRefineVo): string {
    return needOf(this.weapon.level, needWeaponLv, TEXT_NEEDS_WEAPON);
  }
}

export class GodWeaponCastingTabView extends RaisePage<GodWeaponCastingVo> {
  constructor() {
    super(GodWeaponTrack.CASTING, manager().castings);
  }

  protected showValues(now: GodWeaponCastingVo, next: GodWeaponCastingVo | null): void {
    // Passing the next row as well makes the card add the description of the coming skill.
    this.gSkill.show(now, next);
  }

  protected obstacleAt({ needPlayerLv }: GodWeaponCastingVo): string {
    // Despite the field's name, the value is compared with the city's level.
    return needOf(cityLevel(), needPlayerLv, TEXT_NEEDS_PLAYER);
  }
}
