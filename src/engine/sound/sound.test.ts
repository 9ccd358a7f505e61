/*
 * Checks plays without an audio context, where the clock alone decides their positions and ends.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '../base/single';
import { EngineEvent } from '../events/EngineEvent';
import { Clock } from '../time/Clock';
import { decodeSound } from './EngineSound';

beforeEach(forgetSingles);

/** Creates a silent wave file. Its header tells how many bytes are a second. */
function wave(seconds: number): Uint8Array {
  const bytes = new Uint8Array(44 + seconds * 8000);
  bytes.set(new TextEncoder().encode('RIFF'));
  // `guessLength` divides the bytes after the header by this little-endian number: 16000 / 8000 =
  // 2 seconds.
  new DataView(bytes.buffer).setUint32(28, 8000, true);
  return bytes;
}

test('where there is no sound, plays keep time on the clock and complete', async () => {
  const clock = Clock.getInstance();
  const sound = await decodeSound(wave(2));
  expect(sound.length).toBe(2);
  const ended: string[] = [];
  const play = (name: string, start?: number, loops?: number) => {
    const channel = sound.play(start, loops);
    channel.addEventListener(EngineEvent.SOUND_COMPLETE, () => ended.push(name));
    return channel;
  };
  play('once');
  const twice = play('twice from 0.5', 0.5, 2);
  const music = play('music', 0, 0);
  const stopped = play('stopped');
  clock.advance(1700);
  stopped.stop();
  // 0.5 + 1.7 = 2.2, which is 0.2 into the second loop.
  expect(twice.position).toBeCloseTo(0.2);
  clock.pause();
  clock.advance(10_000);
  clock.resume();
  expect(ended).toEqual([]);
  // The pause doesn't count, so this reaches 2.0 seconds, where `stopped` would have ended too.
  clock.advance(300);
  expect(ended).toEqual(['once']);
  // Reaches 3.5 seconds: two loops of 2, less the 0.5 skipped at the start.
  clock.advance(1500);
  expect(ended).toEqual(['once', 'twice from 0.5']);
  // A finished play reports 0, while endless music wraps: 3.5 % 2 = 1.5.
  expect([twice.position, music.position]).toEqual([0, 1.5]);
});
