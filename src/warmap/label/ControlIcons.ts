/*
 * Decides which pins a tile shows and what a tap on each does. A table gives every kind its
 * picture, its condition and its action; the container goes through that table, adds what is due
 * and removes what no longer is. Its map of shown icons makes a refresh repeatable without
 * doubling anything.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { TEXT_CALL_OVER } from '#country/call/texts';
import { Container } from '#engine/display/Container';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { mayUse } from '#guide/functionOpen/mayUse';
import { Message } from '#ui/message/Message';
import { WarfareManager } from '../army/WarfareManager';
import { RoyalBattleManager } from '../royal/RoyalBattleManager';
import { NOBODY } from '../tile/MapBaseVo';
import type { MapVo } from '../tile/MapVo';
import { tileQuestions } from './questions';

const TEXT_NOT_OUR_WAR = 32546;
const TEXT_OWN_CALL = 65964;
const TEXT_FOREIGN_CALL = 65966;
const PITCH = 70;
const SWING = 15;

interface Control {
  readonly picture: string;
  isDue(tile: MapVo): boolean;
  tap(tile: MapVo): void;
}

/**
 * Both `NOBODY` and an empty id mean that there is no call. The end is exclusive: at the very
 * second of `campCallEndTime` the call is over.
 */
const isCalling = ({ campCallId, campCallEndTime }: MapVo) =>
  campCallId !== NOBODY && campCallId !== '' && campCallEndTime > GameManager.getInstance().clientTime;

/**
 * With `satisfies`, each entry is checked against `Control` while the keys stay literal, so `Key`
 * is the exact set of kinds.
 */
const CONTROLS = {
  harvest: {
    picture: 'warMap_icon_harvest_png',
    isDue: (tile) =>
      tile.isCountryWarType && tile.isMyCampOccupied() && WarfareManager.getInstance().hasLevy(tile.posX, tile.posY),
    tap: ({ posX, posY }) => GameDispatcher.send(EventName.OPEN_LEVY_PANEL, { posX, posY }),
  },
  countryWarMass: {
    picture: 'warMap_icon_countryWar_png',
    isDue: (tile) => tile.isCountryWarType && tile.declareCamp.length > 0,
    tap(tile) {
      // Both conditions come before the question of the camp, so a player who fails one never gets
      // `TEXT_NOT_OUR_WAR`.
      if (!mayUse(SystemIconID.MAIN_COUNTRY) || !tileQuestions.isLevelEngoughToJoinCountryWar()) return;
      if (tile.hasMyCampDeclare() || tile.isMyCampOccupied()) GameDispatcher.send(EventName.OPEN_MAP_COUNTRY_WAR, tile);
      else Message.say(TEXT_NOT_OUR_WAR);
    },
  },
  royalBattle: {
    picture: 'warMap_icon_royalBattle_png',
    isDue: (tile) => tile.isRoyalBattleType && RoyalBattleManager.getInstance().isStartRoyalBattle(),
    tap: () => GameDispatcher.send(EventName.OPEN_ROYAL_FIGHT_PANEL),
  },
  cityWarMass: {
    picture: 'warMap_icon_cityWar_png',
    isDue: (tile) => tile.isCityWarType && tile.cityWarAtkList.length > 0,
    tap: (tile) => GameDispatcher.send(EventName.OPEN_CITY_WAR_COUNT_DOWN_VIEW, tile),
  },
  fieldBossWar: {
    picture: 'warMap_icon_bossWar_png',
    isDue: (tile) => tile.isShowFieldBossWarIcon,
    tap: (tile) => GameDispatcher.send(EventName.OPEN_FIELD_BOSS_WAR_PANEL, tile),
  },
  countryWarCall: {
    picture: 'warMap_icon_call_png',
    isDue: isCalling,
    tap(tile) {
      // Asked again at the tap, since the call may have run out while its icon was still showing.
      // A foreign call is refused before the player's own is looked for.
      if (!isCalling(tile)) Message.say(TEXT_CALL_OVER);
      else if (!tile.isMyCampOccupied()) Message.say(TEXT_FOREIGN_CALL);
      else if (tile.isMine) Message.say(TEXT_OWN_CALL);
      else GameDispatcher.send(EventName.OPEN_CALL_BACK_VIEW, tile);
    },
  },
} satisfies Record<string, Control>;

type Key = keyof typeof CONTROLS;
/**
 * Icons that come in the same refresh stand in this order; one that comes later joins at the right
 * end.
 */
const KEYS = Object.keys(CONTROLS) as Key[];

/** The pins over a tile that can be tapped, side by side in the order in which they came. */
export class ControlIcons extends Container {
  private readonly gControlIconMap = new Map<Key, Image>();

  constructor(private readonly tile: MapVo) {
    super();
  }

  static areDue(tile: MapVo): boolean {
    return KEYS.some((key) => CONTROLS[key].isDue(tile));
  }

  refresh(): void {
    for (const key of KEYS) {
      if (CONTROLS[key].isDue(this.tile)) this.addControlIcon(key, CONTROLS[key].picture);
      else this.removeControlIcon(key);
    }
  }

  clear(): void {
    for (const key of KEYS) this.removeControlIcon(key);
  }

  addControlIcon(key: Key, picture: string): void {
    // `refresh` calls this for each due kind every time. Without the check, a second picture would
    // cover the first.
    if (this.gControlIconMap.has(key)) return;
    const icon = this.addChild(new Image(`warMap_json.${picture}`));
    // The point 32.5, 76 of the picture lies on the icon's position, and the icon swings around
    // it.
    icon.pivot.set(32.5, 76);
    icon.touchEnabled = true;
    icon.addEventListener(EngineTouchEvent.TOUCH_TAP, (tap: EngineTouchEvent) => {
      // Keeps the tap from also reaching listeners on the containers above, which would treat it
      // as a tap on something else.
      tap.stopPropagation();
      CONTROLS[key].tap(this.tile);
      // Some icons end at a certain time without an update of the tile, so the icons are checked after a tap.
      this.refresh();
    });
    // One round takes 1400 ms: a second of rest, then four moves of 100 ms to one side, back, to
    // the other side and back.
    tween(icon, { loop: true })
      .wait(1000)
      .to({ angle: SWING }, 100, ease.quad.in)
      .to({ angle: 0 }, 100)
      .to({ angle: -SWING }, 100, ease.quad.in)
      .to({ angle: 0 }, 100);
    this.gControlIconMap.set(key, icon);
    this.adjustControlIconPosition();
  }

  removeControlIcon(key: Key): void {
    const icon = this.gControlIconMap.get(key);
    if (!icon) return;
    // The tween loops without end, so it has to be stopped before the icon is dropped.
    stopTweens(icon);
    icon.removeFromParent();
    this.gControlIconMap.delete(key);
    this.adjustControlIconPosition();
  }

  private adjustControlIconPosition(): void {
    this.children.forEach((icon, i) => {
      // Centres the row on the container's origin: one icon stands at 0, two at -35 and 35, three
      // at -70, 0 and 70. Every adding and removing has to be followed by this.
      icon.x = (i - (this.numChildren - 1) / 2) * PITCH;
    });
  }
}
