/*
 * Puts the top and bottom bars on the stage, fills them through events, and adds five icons of
 * builders and a button that folds the bars. First the managers are given times and prizes, all
 * reckoned from one moment of the server's clock. Then the bars are created, and after that the
 * events for icons, bubbles and countdowns are sent. The icons of builders get their queues
 * directly, without events.
 */
import { KingsComeManager } from '#activity/kingsCome/KingsComeManager';
import { StrongestArmyManager } from '#activity/strongestArmy/StrongestArmyManager';
import { QueueMsgVo } from '#city/queue/messages';
import { QueueManager } from '#city/queue/QueueManager';
import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID as Id } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import type { Stage } from '#engine/display/Stage';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Rect } from '#engine/ui/Rect';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { MainCityBuildLvMsgVo } from '#maincity/city/messages';
import { BottomIconBarView } from '#maincity/iconBar/BottomIconBarView';
import { BuildQueueIcon, BuildQueueStatus } from '#maincity/iconBar/BuildQueueIcon';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { FirstPayManager } from '#pay/firstPay/FirstPayManager';
import { LimitedTimeGiftManager } from '#pay/timedGift/LimitedTimeGiftManager';
import { OnlineShareManager } from '#social/share/timed/OnlineShareManager';
import { furnish } from '#test/game/furnish';
import { UIManager } from '#ui/widget/UIManager';

/**
 * Taken off GameDispatcher and called bare, so it must not depend on this.
 */
const { send } = GameDispatcher;
const ALONE = [Id.ACTIVITY_ICON, Id.WELFARE_ICON, Id.WECHAT_ONLINE_AWARD, Id.KINGS_COME, Id.ROYAL_BATTLE_RIGHT_TOP_2];
const GROUPED = [
  Id.STRONGEST_ARMY,
  Id.STRONGEST_KING,
  Id.MERGE_SEASON_1,
  Id.SEASON_ORDER_1,
  741,
  742,
  744,
  745,
  747,
  754,
];
const OFFERS = [Id.FIRST_PAY_ICON, Id.OVER_BALANCE_GIFT, Id.LIMITED_TIME_GIFT, Id.MONARCH];

/** The bars as they are when all features have come, and a builder in each of his states. The button folds them. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // Put at index 0, beneath whatever furnish has left on the stage.
  stage.addChildAt(Object.assign(new Rect(), { color: 0x9aa070, width: 640, height: 1386 }), 0);
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 10;
  // Set before serverSec is read, because now is the base for all the times below.
  GameManager.getInstance().serverDate = 1_700_000_000;
  const now = GameManager.getInstance().serverSec;
  OnlineShareManager.getInstance().awardTime = now;
  KingsComeManager.getInstance().endTime = now + 200_000;
  StrongestArmyManager.getInstance().endTime = now + 40_000;
  // Answers with a moment, now + 5400, and not with a number of seconds.
  Object.assign(LimitedTimeGiftManager.getInstance(), { getMinLeftTime: () => now + 5400 });
  FirstPayManager.getInstance().hasPrize = true;
  const top = stage.addChild(new SceneTopIconBarView());
  top.position.set(550, 120);
  const bottom = stage.addChild(new BottomIconBarView());
  bottom.y = 940;
  // Sent when both bars are on the stage, as an event reaches those that are listening at that
  // time.
  for (const id of [...ALONE, ...GROUPED, ...OFFERS]) send(EventName.ADD_RIGHT_TOP_ICON, id);
  for (const id of [Id.WELFARE_ICON, Id.MID_AUTUMN]) send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id });
  send(EventName.ADD_RIGHT_TOP_ICON_COUNTDOWN, { systemId: Id.ROYAL_BATTLE_RIGHT_TOP_2, endTime: now + 900, state: 1 });
  // Relies on the ids being consecutive numbers: every number from STRONGER to MILITARY_RANK is
  // sent, both ends included.
  for (let id: number = Id.STRONGER; id <= Id.MILITARY_RANK; id++) send(EventName.ADD_BOTTOM_ICON, id);
  send(EventName.ADD_BOTTOM_ICON_BUBBLE, { id: Id.FRIEND_ICON, count: 3 });
  bottom.goTween(true);

  const { IDLE, NOT_HIRED, HIRE_OVER } = BuildQueueStatus;
  // Goes by index with the list of states below. The second and third builders are at work; the
  // others have no queue, so their state tells which kind of vacancy is shown.
  const queues = [null, upgrade(MainCityMapId.WALL, now, 1500), upgrade(MainCityMapId.FORGE, now, 40), null, null];
  [IDLE, IDLE, IDLE, NOT_HIRED, HIRE_OVER].forEach((vacant, i) => {
    const icon = stage.addChild(new BuildQueueIcon(Id.BUILD_QUEUE_1));
    icon.position.set(8, 120 + i * 102);
    icon.show(queues[i], vacant);
  });

  const button = stage.addChild(UIManager.createButton(4));
  button.position.set(20, 960);
  button.label = '收起';
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => {
    // The label names what the next tap will do, so it is read before it is changed. It starts as
    // 收起 while the bars are open; the first tap therefore gives false and folds them.
    const unfold = button.label === '展开';
    button.label = unfold ? '收起' : '展开';
    for (const bar of [top, bottom]) bar.goTween(unfold);
  });
}

/**
 * Registers a queue and the building it belongs to, and returns the queue as the manager holds it.
 * The building's id also serves as the queue's id, which links the two. The work began 900 seconds
 * ago: with left = 1500 it takes 2400 in all and is 37.5 percent done, with left = 40 it is almost
 * finished.
 */
function upgrade(buildId: number, now: number, left: number) {
  const queue = Object.assign(new QueueMsgVo(), { queueId: buildId, startTime: now - 900, endTime: now + left });
  queue.state.value = QueueType.BUILD;
  QueueManager.getInstance().updateQueueVo(queue);
  const building = Object.assign(new MainCityBuildLvMsgVo(), { queueId: buildId });
  building.buildId.value = buildId;
  building.level.value = 4;
  MainCityManager.getInstance().parseLvMsg([building]);
  return QueueManager.getInstance().getQueueVo(buildId);
}
