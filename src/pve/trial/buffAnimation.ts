/*
 * Plays the arrival of a buff in two stages on the sub-pop layer: an effect over a framed icon,
 * then a trailing flight. The bonus update is sent from the flight's callback, not at the start.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { Group } from '#engine/layout/Group';
import { addImage } from '#hero/head/heroLooks';
import { Effect } from '#ui/effect/Effect';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';

const EFFECT = 1513;
const ICON = 7;
/**
 * The centre of the 120 by 130 frame. The 100 by 100 icon at (10, 15) has the same centre: 10 + 50
 * = 60 and 15 + 50 = 65.
 */
const MIDDLE = { x: 60, y: 65 };
const FLIGHT_TIME = 500;

export const preloadBuffAnimation = (): void => Effect.preLoadEffect(EFFECT);

/** Shows a new buff in the middle of the screen, and lets it fly to the list of bonuses at the lower edge. */
export function showBuffAnimation(): void {
  const layer = LayerManager.subPopLayer;
  const from = { x: GameUtil.stageWidth / 2, y: GameUtil.stageHeight / 2 };
  const to = { x: from.x - 150, y: GameUtil.stageHeight - 150 };
  const group = layer.addChild(new Group());
  group.touchEnabled = group.touchChildren = false;
  // Subtracting MIDDLE puts the frame's centre on the stage's centre. On a stage of 640 by 1136
  // the group stands at (260, 503).
  group.position.set(from.x - MIDDLE.x, from.y - MIDDLE.y);
  addImage(group, [0, 0, 120, 130], 'trial_json.trial_buffFram_png');
  const icon = addImage(group, [10, 15, 100, 100]);
  icon.loadByURL(UrlManager.getBuffIconUrl(ICON));
  Effect.createEffect(EFFECT).showEffect(MIDDLE.x, MIDDLE.y, group, -1, () => {
    icon.reset();
    group.removeFromParent();
    const land = () => GameDispatcher.send(EventName.TRIAL_BUFF_ATTRI_UPDATE);
    MoveMotionUtil.trailingMotion(from, to, layer, land, null, FLIGHT_TIME);
  });
}
