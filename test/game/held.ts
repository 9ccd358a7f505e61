// Counts in a browser what the client keeps in memory. For this, the bench gives the page access to the DevTools.
import { Container, type TextureSource } from 'pixi.js';
import { Timer } from '#core/time/Timer';
import { GameSocket } from '#core/wire/GameSocket';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Engine } from '#engine/Engine';
import { ListenerTable } from '#engine/events/ListenerTable';

declare function devTools<Answer>(method: string, params?: object): Promise<Answer>;

interface Remote {
  readonly objectId: string;
}

type Lists = ReadonlyMap<unknown, readonly unknown[]>;

interface TestedClock {
  readonly timers: readonly unknown[];
  readonly frames: readonly unknown[];
  readonly children: readonly TestedClock[];
}

export interface Held {
  /** Bytes of script memory. */
  readonly memory: number;
  readonly textures: number;
  /** Bytes on the graphics card. */
  readonly pictures: number;
  /** How many textures there are of each file. */
  readonly files: Readonly<Record<string, number>>;
  /** How many bytes each file takes on the card. */
  readonly bytes: Readonly<Record<string, number>>;
  /** The number of listeners on the bus, managers, records, display objects and the socket. */
  readonly listeners: number;
  /** The number of timers, frame callbacks and tweens. */
  readonly waiting: number;
  /** How many display objects of each class are alive and not on the stage. */
  readonly offStage: Readonly<Record<string, number>>;
}

export async function held(): Promise<Held> {
  const { renderer, clock } = Engine.getInstance() as unknown as {
    renderer: { texture: { managedTextures: (TextureSource | null)[] } };
    clock: TestedClock;
  };
  const { handlers } = GameSocket.getInstance() as unknown as { handlers: Lists };
  const { entries } = Timer.getInstance() as unknown as { entries: { all: readonly unknown[] } };
  const offStage = await among(Container, countOffStage);
  const listeners = await among(ListenerTable, countListeners);
  await devTools('HeapProfiler.collectGarbage');
  const { usedSize, backingStorageSize } = await devTools<Record<string, number>>('Runtime.getHeapUsage');
  const textures = renderer.texture.managedTextures.filter((texture) => texture !== null);
  return {
    memory: usedSize + backingStorageSize,
    textures: textures.length,
    pictures: textures.reduce((sum, texture) => sum + bytesOf(texture), 0),
    files: sum(textures, () => 1),
    bytes: sum(textures, bytesOf),
    listeners: listeners + countAll(handlers),
    waiting: countWaiting(clock) + entries.all.length,
    offStage,
  };
}

/**
 * Asks about all objects of a class that are still alive. `question` is sent as text, so it can use nothing but its
 * argument.
 */
async function among<Answer>(Class: { prototype: object }, question: (all: never[]) => Answer): Promise<Answer> {
  const objectGroup = 'among';
  Object.assign(globalThis, { asked: Class.prototype });
  const prototype = await devTools<{ result: Remote }>('Runtime.evaluate', { expression: 'asked', objectGroup });
  const prototypeObjectId = prototype.result.objectId;
  const { objects } = await devTools<{ objects: Remote }>('Runtime.queryObjects', { prototypeObjectId, objectGroup });
  const { result } = await devTools<{ result: { value: Answer } }>('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: `function () { return (${question})(this); }`,
    returnByValue: true,
  });
  await devTools('Runtime.releaseObjectGroup', { objectGroup });
  return result.value;
}

function bytesOf({ pixelWidth, pixelHeight, format }: TextureSource): number {
  return pixelWidth * pixelHeight * (format === 'rg8unorm' ? 2 : 4);
}

/** Adds up a value over the textures of each file. */
function sum(textures: readonly TextureSource[], of: (texture: TextureSource) => number): Record<string, number> {
  const sums: Record<string, number> = {};
  for (const texture of textures) {
    const name = texture.label || 'no file';
    sums[name] = (sums[name] ?? 0) + of(texture);
  }
  return sums;
}

function countOffStage(all: DisplayObject[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const object of all) {
    if (!object.stage) counts[object.constructor.name] = (counts[object.constructor.name] ?? 0) + 1;
  }
  return counts;
}

function countListeners(all: { lists?: Lists }[]): number {
  return all.reduce((sum, { lists }) => [...(lists?.values() ?? [])].reduce((n, list) => n + list.length, sum), 0);
}

function countAll(lists: Lists): number {
  return [...lists.values()].reduce((sum, list) => sum + list.length, 0);
}

function countWaiting({ timers, frames, children }: TestedClock): number {
  return children.reduce((sum, child) => sum + countWaiting(child), timers.length + frames.length);
}
