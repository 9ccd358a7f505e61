/**
 * Runs in the page before everything else. It removes the functions that an iPhone with iOS 14.0 lacks and that a
 * client might use. The type check finds only those of the language itself, and only in our own code.
 */
export function beOldPhone(): void {
  const listMethods = ['at', 'findLast', 'findLastIndex', 'toSorted', 'toReversed', 'toSpliced', 'with'];
  const lacking: [object, string[]][] = [
    [Array.prototype, listMethods],
    [Object.getPrototypeOf(Uint8Array.prototype), listMethods],
    [String.prototype, ['at']],
    [Object, ['hasOwn', 'groupBy']],
    [Blob.prototype, ['arrayBuffer', 'text', 'stream']],
    [window, ['AudioContext', 'BroadcastChannel', 'createImageBitmap', 'DecompressionStream']],
    [window, ['FinalizationRegistry', 'OffscreenCanvas', 'requestIdleCallback', 'structuredClone', 'WeakRef']],
    [window, ['WebGL2RenderingContext']],
  ];
  const { AudioContext } = window;
  for (const [owner, names] of lacking) for (const name of names) Reflect.deleteProperty(owner, name);

  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, kind: string, options?: object) {
    return kind === 'webgl2' ? null : getContext.apply(this, [kind, options] as never);
  } as typeof getContext;

  class OldContext extends AudioContext {
    override decodeAudioData(
      bytes: ArrayBuffer,
      done?: DecodeSuccessCallback | null,
      fail?: DecodeErrorCallback | null,
    ) {
      void super.decodeAudioData(bytes).then(done, fail);
      return undefined as never;
    }
  }
  Object.assign(window, { webkitAudioContext: OldContext });
}
