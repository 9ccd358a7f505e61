/*
 * Puts three hints into the chat manager's queue, opens the view for them and does the same again
 * every 2000 ms.
 */
import type { Stage } from '#engine/display/Stage';
import { Clock } from '#engine/time/Clock';
import { ChatManager } from '#social/chat/ChatManager';
import { PlayerTipView } from '#social/chat/PlayerTipView';
import { SystemTipVo } from '#social/chat/SystemTipVo';
import { furnish } from '#test/game/furnish';

const TIPS = ['卧龙岗主攻下了宛城', '江东小霸王招得周瑜', '一骑当千晋升为偏将军'];
const ROUND = 2000;

/** Hints about players, one after the other. Nothing in the game shows any yet. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  const view = stage.addChild(new PlayerTipView());
  view.position.set(101, 400);
  const play = () => {
    // Each round makes new objects, so no hint is in the queue twice.
    ChatManager.getInstance().playerTipsArr.push(
      ...TIPS.map((content) => Object.assign(new SystemTipVo(), { content })),
    );
    view.open();
    // Each round sets up the next one, without asking whether the view is done. Nothing here ends
    // the chain.
    Clock.getInstance().setTimeout(play, null, ROUND);
  };
  play();
}
