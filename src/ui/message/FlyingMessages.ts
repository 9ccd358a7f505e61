/*
 * Draws each text as a pooled strip that rises, rests for a second and then fades while it rises
 * further. `flying` holds just the strips that don't fade yet: `letGo` takes one out and starts
 * its fade, and the end of the fade returns it to the pool. The name of an area has one strip of
 * its own, outside the list and the pool.
 */
import { LayerManager } from '#core/app/LayerManager';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import type { Container } from '#engine/display/Container';
import { stopTweens, tween } from '#engine/time/tween';
import { Message, type MessageScreen } from './Message';
import { MessageItem } from './MessageItem';

const START_Y = 599;
const KEEP_TIME = 1000;
const MOVE_TIME = 300;
const ARRIVE_TIME = 200;

/** Moves the texts of `Message` over the screen. */
export class FlyingMessages implements MessageScreen {
  readonly flying: MessageItem[] = [];
  private mapArea: MessageItem | null = null;

  static getInstance(): FlyingMessages {
    return single(FlyingMessages);
  }

  fly(text: string): void {
    const { flying } = this;
    const item = MessageItem.getMessageItem();
    item.setText(text);
    flying.push(item);
    rise(item, LayerManager.msgLayer, ARRIVE_TIME, () => this.letGo(item));
    // This comes before the heights are computed, so that a strip that leaves is no longer
    // counted.
    while (flying.length > Message.MAX_SHOW_ITEM_COUNT) this.letGo(flying[0]);
    // The older texts move up, and stay on the screen as long as the new one.
    flying.slice(0, -1).forEach((older, i) => {
      // With three texts, the newest rises to 599 - 80 = 519, and the older ones go to 439 and
      // 479.
      const y = START_Y - Message.FLY_HEIGHT - (flying.length - 1 - i) * Message.ITEM_HEIGHT;
      moveAndKeep(older, y, MOVE_TIME, () => this.letGo(older));
    });
  }

  hide(text: string): void {
    for (const item of this.flying.filter((each) => each.text === text)) this.letGo(item);
  }

  announceArea(text: string): void {
    this.mapArea ??= new MessageItem();
    const item = this.mapArea;
    item.setText(text);
    const over = () => fade(item, () => item.removeFromParent());
    rise(item, LayerManager.mainUILayer, MOVE_TIME, over, Message.ITEM_HEIGHT);
  }

  clear(): void {
    const { flying, mapArea } = this;
    flying.length = 0;
    // Strips that already fade aren't in `flying`, so the layer itself is searched, in a copy
    // because `reset` removes children. Their tweens are stopped first, or the end of a fade would
    // give a strip back twice.
    for (const item of [...LayerManager.msgLayer.children]) {
      if (!(item instanceof MessageItem)) continue;
      stopTweens(item);
      item.reset();
    }
    if (!mapArea) return;
    stopTweens(mapArea);
    mapArea.removeFromParent();
  }

  private letGo(item: MessageItem): void {
    // The strip must still be in the list: for an index of -1, `splice` would take out the newest
    // one.
    this.flying.splice(this.flying.indexOf(item), 1);
    fade(item, () => item.reset());
  }
}

/**
 * Lets a text rise and then fade away. With `below`, it begins lower, so that it doesn't cover another text that came
 * at the same time.
 */
function rise(item: MessageItem, layer: Container, time: number, over: () => void, below = 0): void {
  item.position.set(GameUtil.stageWidth / 2, START_Y + below);
  item.alpha = 0.1;
  layer.addChild(item);
  moveAndKeep(item, START_Y + below - Message.FLY_HEIGHT, time, over);
}

function moveAndKeep(item: MessageItem, y: number, time: number, over: () => void): void {
  tween(item, { replace: true }).to({ alpha: 1, y }, time).wait(KEEP_TIME).call(over);
}

function fade(item: MessageItem, over: () => void): void {
  tween(item, { replace: true })
    .to({ alpha: 0, y: item.y - Message.ITEM_HEIGHT }, MOVE_TIME)
    .call(over);
}
