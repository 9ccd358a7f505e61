/*
 * Shows the player's power, his best power and the six parts that make it up. `SOURCES` drives the
 * window: it gives a row for each entry, with its icon, its name, the player's field to show and
 * the place its button leads to. The values are written on opening and again on each event that
 * reports a change. A button closes the window before it leads elsewhere.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { mayUse } from '#guide/functionOpen/mayUse';
import { WeakGuideId, WeakGuideManager } from '#guide/tutorial/WeakGuideManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoleManager } from '../role/RoleManager';
import { SelfPlayerVo } from '../role/SelfPlayerVo';

interface Source {
  readonly textId: number;
  readonly icon: string;
  /**
   * Limited to these names so that `player[field]` is checked by the compiler.
   */
  readonly field:
    | 'buildingFightingPower'
    | 'talentFight'
    | 'technologyFightingPower'
    | 'heroFightingPower'
    | 'godWeaponFight'
    | 'petFight';
  /** The function that has to be open before `lead` can be used. */
  readonly needs?: number;
  readonly lead: () => void;
}

/**
 * The order here is the order of the rows on the screen.
 */
const SOURCES: readonly Source[] = [
  {
    textId: 994049,
    icon: 'building',
    field: 'buildingFightingPower',
    lead: () =>
      GameDispatcher.send(EventName.LEFT_TOP_ICON_CLICK, {
        systemId: SystemIconID.BUILD_QUEUE_1,
        status: 1,
        queueId: 0,
      }),
  },
  {
    textId: 1020315,
    icon: 'talent',
    field: 'talentFight',
    lead: () => GameDispatcher.send(EventName.OPEN_TALENT_PANEL),
  },
  {
    textId: 994050,
    icon: 'science',
    field: 'technologyFightingPower',
    lead() {
      // Set before the move starts, so that the guide is already chosen when the building is
      // reached.
      WeakGuideManager.getInstance().weakGuideId = WeakGuideId.SCIENCE_RESEARCH;
      HandlerUtil.doHandler(HandlerType.MOVE_TO_SCIENCE_BUILDING);
    },
  },
  {
    textId: 994051,
    icon: 'hero',
    field: 'heroFightingPower',
    lead: () => HandlerUtil.doHandler(HandlerType.OPEN_STRONGER_PANEL),
  },
  {
    textId: 66081,
    icon: 'weapon',
    field: 'godWeaponFight',
    needs: SystemIconID.GOD_WEAPON,
    lead: () => HandlerUtil.doHandler(HandlerType.OPEN_GOD_WEAPON),
  },
  {
    textId: 1000129,
    icon: 'pet',
    field: 'petFight',
    needs: SystemIconID.PET_BUILDING,
    lead: () => HandlerUtil.doHandler(HandlerType.OPEN_PET_BUILDING_PANEL),
  },
];

/**
 * These are sent by the player object itself. The changes of pets and talents come over the bus
 * and are added separately below.
 */
const CHANGES = [
  SelfPlayerVo.UPDATE_BEFORE_MAX_FIGHT,
  SelfPlayerVo.FIGHT_CHANGE,
  SelfPlayerVo.HERO_FIGHTING_POWER_UPDATE,
  SelfPlayerVo.BUILDING_FIGHTING_POWER_UPDATE,
  SelfPlayerVo.TECHNOLOGY_FIGHTING_POWER_UPDATE,
  SelfPlayerVo.GOD_WEAPON_FIGHT_UPDATE,
];

class SourceRow extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtValue: Label;
  gBtnRaise: SimpleButton;

  constructor({ icon, textId }: Source) {
    super('skins.fightingPowerRow');
    // The picture's name is put together from the key: `pet` gives
    // `fightPowerTips_json.source_pet_png`.
    this.gImgIcon.source = `fightPowerTips_json.source_${icon}_png`;
    this.gTxtName.text = LanguageUtil.getLanguage(textId);
  }
}

/** The window with the parts of the player's power. Each part has a button that leads to where it grows. */
export class FightingPowerPanel extends PopPanel {
  gTxtTotal: Label;
  gTxtBest: Label;
  gBtnStronger: SimpleButton;
  gSources: Group;
  /**
   * Has the same order as `SOURCES`. `showValues` matches the two by position.
   */
  private gRows: SourceRow[];

  constructor() {
    super('skins.fightingPowerPanel', { ...Frame.DIALOG_RISING, showCloseArea: false });
    this.setSubImgTitle(196);
  }

  protected override configUI(): void {
    this.gRows = SOURCES.map((source) => {
      const row = this.gSources.addChild(new SourceRow(source));
      // A source without `needs` leads on directly. Otherwise `mayUse` decides first, and if it
      // refuses, the window stays open.
      this.onTap(row.gBtnRaise, () => (!source.needs || mayUse(source.needs)) && this.leave(source.lead));
      return row;
    });
    this.onTap(this.gBtnStronger, () => this.leave(() => this.appDispatcher(EventName.OPEN_STRONGER_PANEL)));
  }

  override active(): void {
    super.active();
    // The rows are created without values, and the player may have changed since the last opening.
    this.showValues();
  }

  /**
   * There are two senders to listen to, the player object and the bus, but any change leads to the
   * same method, which writes all values anew.
   */
  protected override registerGlobalEventHandler(): void {
    for (const change of CHANGES) this.listen(RoleManager.selfPlayerVo, change, this.showValues);
    for (const change of [EventName.PET_FIGHT_CHANGE, EventName.TALENT_FIGHT_CHANGE])
      this.listen(change, this.showValues);
  }

  /**
   * With a power of 1200 and a best of 1000, both totals show 1200. If the power then falls to 900
   * and the best has become 1200, they show 900 and 1200.
   */
  private showValues(): void {
    const player = RoleManager.selfPlayerVo;
    this.gTxtTotal.text = `${player.fight}`;
    // The server may send the new `beforeMaxFight` later than the power itself.
    this.gTxtBest.text = `${Math.max(player.beforeMaxFight, player.fight)}`;
    for (const [i, { field }] of SOURCES.entries()) this.gRows[i].gTxtValue.text = `${player[field]}`;
  }

  /**
   * The order matters if `lead` opens another window: this one is already closed by then.
   */
  private leave(lead: () => void): void {
    this.close();
    lead();
  }
}
