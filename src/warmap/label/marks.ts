import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { FrameTimer } from '#core/time/FrameTimer';
import { Timer } from '#core/time/Timer';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Subscriptions } from '#engine/events/Subscriptions';
import { Clock } from '#engine/time/Clock';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BuildWorkItem } from '#maincity/building/BuildWorkItem';
import { MainCityTalkItem } from '#maincity/decor/MainCityTalkItem';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import { WarfareManager } from '../army/WarfareManager';
import { FamousBossManager } from '../famousBoss/FamousBossManager';
import { receiveSpecialResource } from '../scene/openTile';
import { sceneParts } from '../scene/sceneParts';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import { MapCountryWarFightTime } from '../warning/MapCountryWarFightTime';
import { ControlIcons } from './ControlIcons';

const TEXT_TRUCE = 59070;
const TEXT_OPENS_IN = 7405001;
const TEXT_LEAVES_IN = 7405002;
const EFFECT_TRUCE = 5026;
const EFFECT_CLASH = 7405001;
const EFFECT_FIRE = 7405002;
const MIDDLE = MapConst.GRID_WIDTH / 2;
const AMBER = 0xffd966;
/**
 * A famous boss begins to speak again after this many milliseconds. His words are shown for the first sixth of them.
 */
const MAP_BOSS_TALK_TIME = 24_000;

interface MarkedLabel extends DisplayObject {
  updateGridView(): void;
  refreshMarks(): void;
}

export interface Mark {
  /** Runs when the mark has been made, and with each change of the tile. */
  update?(): void;
  /** Removes the mark. It has to stop its timers and tweens. */
  remove(): void;
}

/** A mark that few tiles have over them. It is made only for those tiles, so the others cost nothing. */
interface MarkKind {
  isDue(tile: MapVo): boolean;
  make(label: MarkedLabel, tile: MapVo): Mark;
}

const now = () => GameManager.getInstance().clientTime;

/** Updates the label's marks again when the server's clock reaches `end`. */
function until(label: MarkedLabel, end: () => number, show?: (left: number) => void): Mark {
  const update = () => show?.(Math.max(0, end() - now()));
  const tick = () => {
    update();
    if (end() <= now()) label.refreshMarks();
  };
  Timer.add(1, 0, label, tick);
  return { update, remove: () => Timer.remove(label, tick) };
}

function countdown(label: MarkedLabel, end: () => number, text: number, y: number, colour: number): Mark {
  const field = label.addChild(Label.getLabel());
  Object.assign(field, { x: -50, y, width: 300, size: 20, stroke: 2, textAlign: 'center', textColor: colour });
  const clock = until(label, end, (left) => {
    field.text = LanguageUtil.getLanguage(text, TimeUtil.getTimeStrBySeconds(Math.floor(left)));
  });
  return together(clock, {
    remove() {
      field.removeFromParent();
      field.dispose();
    },
  });
}

function effect(label: MarkedLabel, id: number, x: number, y: number): Mark {
  const shown = Effect.createEffect(id);
  shown.showEffect(x, y, label, 0);
  return { remove: () => shown.reset() };
}

function together(...marks: Mark[]): Mark {
  return {
    update() {
      for (const mark of marks) mark.update?.();
    },
    remove() {
      for (const mark of marks) mark.remove();
    },
  };
}

function addTruce(label: MarkedLabel, tile: MapVo): Mark {
  // The dome covers neighbouring tiles. As the lowest label, it stays behind their names.
  label.parent?.setChildIndex(label, 0);
  return together(
    effect(label, EFFECT_TRUCE, MIDDLE, 95),
    until(label, () => tile.truceTime),
  );
}

function addCollectProgress(label: MarkedLabel, { specialResourceVo: resource }: MapVo): Mark {
  const bar = BuildWorkItem.getItem();
  bar.setTime(-1, 0, resource?.startTime ?? 0, resource?.endTime ?? 0, 'mapItem_gathering_png');
  bar.touchEnabled = false;
  bar.position.set(MIDDLE - 80, -20);
  label.addChildAt(bar, 1);
  bar.addEventListener(BuildWorkItem.COUNT_DOWN_END, label.refreshMarks, label);
  return {
    remove() {
      bar.removeEventListener(BuildWorkItem.COUNT_DOWN_END, label.refreshMarks, label);
      // The bar goes back to a pool that the city's buildings use too, so it is reset.
      bar.touchEnabled = true;
      bar.reset();
    },
  };
}

function createCollectFinishedEffect(label: MarkedLabel, tile: MapVo): Mark {
  const mark = label.addChild(new Image('warMap_json.warMap_finish_png'));
  mark.pivot.set(42, 84);
  mark.position.set(MIDDLE, 24);
  // The mark hangs over the tile behind this one, which would get the tap otherwise.
  mark.touchEnabled = true;
  mark.addEventListener(EngineTouchEvent.TOUCH_TAP, (tap: EngineTouchEvent) => {
    tap.stopPropagation();
    receiveSpecialResource(tile);
  });
  tween(mark, { loop: true }).to({ scaleX: 0.9, scaleY: 0.9 }, 500).to({ scaleX: 1, scaleY: 1 }, 500);
  return {
    remove() {
      stopTweens(mark);
      mark.removeFromParent();
    },
  };
}

const talkOf = (bossId: number) => FamousBossManager.getInstance().getBossTalkConfig(bossId);

function addFamousBossTalkItem(label: MarkedLabel, { bossId }: MapVo): Mark {
  // The bubble doesn't come from the city's pool, since that pool counts how many people talk in the streets.
  const bubble = label.addChild(new MainCityTalkItem());
  const clock = Clock.getInstance();
  let last = clock.now;
  const speak = () => {
    bubble.initContent(talkOf(bossId)?.talkContent ?? '', MAP_BOSS_TALK_TIME);
    bubble.position.set(MIDDLE + 40, 50 - bubble.height);
  };
  FrameTimer.add(1, 0, bubble, () => {
    if (bubble.showTime > 0) bubble.updateGap(clock.now - last);
    else speak();
    // The boss doesn't speak while a menu is open, since the menu's ring would cover the words.
    bubble.visible = !sceneParts.tileMenu?.().isShow && bubble.showTime > (MAP_BOSS_TALK_TIME * 5) / 6;
    last = clock.now;
  });
  speak();
  return {
    remove() {
      FrameTimer.remove(bubble);
      bubble.removeFromParent();
    },
  };
}

function addHitPoints(label: MarkedLabel, tile: MapVo): Mark {
  const groove = Object.assign(new Image('warMap_json.warMap_barBg_png'), { width: 120, height: 14 });
  const bar = label.addChild(UIManager.createProgressBar(UIManager.createProgressAsset(2), groove));
  bar.position.set(MIDDLE - 60, 62);
  bar.touchEnabled = bar.touchChildren = false;
  return { update: () => bar.setValue(tile.leftHp, tile.totalHp), remove: () => bar.removeFromParent() };
}

function addCountryWarFightTime(label: MarkedLabel, tile: MapVo): Mark {
  const badge = MapCountryWarFightTime.getItem();
  const update = () => {
    label.addChild(badge).setData(tile);
    badge.position.set(MIDDLE - badge.width / 2, 76 - badge.height);
  };
  return together(
    effect(label, EFFECT_CLASH, MIDDLE, -10),
    effect(label, EFFECT_FIRE, MIDDLE - 70, 20),
    effect(label, EFFECT_FIRE, MIDDLE + 70, 30),
    until(label, () => tile.countryWarFightEndTime),
    { update, remove: () => badge.reset() },
  );
}

function addNotOpen(label: MarkedLabel, tile: MapVo): Mark {
  const lock = label.addChild(new Image('warMap_json.warMap_cityLock_png'));
  lock.position.set(MIDDLE - 24, -10);
  return together(
    countdown(label, () => tile.countryWarOpenTime, TEXT_OPENS_IN, 52, AMBER),
    { remove: () => lock.removeFromParent() },
  );
}

function addControlIcons(label: MarkedLabel, tile: MapVo): Mark {
  const icons = new ControlIcons(tile);
  icons.position.set(MIDDLE, 20);
  return {
    update: () => label.addChild(icons).refresh(),
    remove() {
      icons.clear();
      icons.removeFromParent();
    },
  };
}

/**
 * Updates a city's label when its levy, the capital's level or the royal battle changes. None of them updates the tile.
 */
function followCity(label: MarkedLabel): Mark {
  const heard = new Subscriptions(label);
  const bus = GameDispatcher.getInstance();
  heard.add(WarfareManager.getInstance(), EventName.MAP_LEVY_LIST_UPDATE, label.refreshMarks);
  heard.add(bus, EventName.WAR_ACTIVITY_UPDATE, label.refreshMarks);
  heard.add(bus, EventName.UPDATE_WARFARE_MAP_WAR_RED_BUBBLE, label.updateGridView);
  return { remove: () => heard.end() };
}

/** The time at which a declared war begins, or at which a mass against a field boss ends. */
function turnOf(tile: MapVo): number {
  if (tile.isCountryWarType) return tile.countryWarFightTime;
  return tile.isFieldBossType ? tile.countryWarMassTime : 0;
}

/** All marks, the lowest first. */
export const MARKS: readonly MarkKind[] = [
  { isDue: (tile) => tile.isInTruce, make: addTruce },
  {
    isDue: (tile) =>
      tile.isInTruce && ((tile.isCityWarType && tile.isMine) || tile.isCountryWarType || tile.isRoyalBattleType),
    make: (label, tile) => countdown(label, () => tile.truceTime, TEXT_TRUCE, -90, ColorUtil.GREEN_NUM),
  },
  { isDue: (tile) => tile.specialResourceVo?.isCollectingState ?? false, make: addCollectProgress },
  { isDue: (tile) => tile.specialResourceVo?.isReceiveState ?? false, make: createCollectFinishedEffect },
  { isDue: (tile) => tile.isCountryWarType || tile.isRoyalBattleType, make: followCity },
  { isDue: (tile) => turnOf(tile) > now(), make: (label, tile) => until(label, () => turnOf(tile)) },
  { isDue: (tile) => tile.isCountryWarType && tile.isDuringcountryWarFightTime, make: addCountryWarFightTime },
  { isDue: (tile) => tile.isCountryWarType && tile.countryWarOpenLeftTime > 0, make: addNotOpen },
  { isDue: (tile) => (tile.isFieldBossType || tile.isFamousBossType) && tile.totalHp > 0, make: addHitPoints },
  {
    isDue: (tile) => (tile.isFieldBossType || tile.isTreasureBoxType) && tile.liveTime > now(),
    make: (label, tile) => countdown(label, () => tile.liveTime, TEXT_LEAVES_IN, 106, AMBER),
  },
  {
    isDue: (tile) => tile.isFamousBossType && !!talkOf(tile.bossId),
    make: addFamousBossTalkItem,
  },
  { isDue: ControlIcons.areDue, make: addControlIcons },
];
