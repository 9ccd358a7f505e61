// npm test: runs all checks and tests. They must pass before a change lands.
import { spawn } from 'node:child_process';

/** These run side by side. The end-to-end run comes after them, since it plays what the build made. */
const together = ['check', 'unit', 'build'];
const after = ['e2e'];

function run(stage: string): Promise<boolean> {
  const began = Date.now();
  const child = spawn(`npm run --silent ${stage}`, { shell: true, stdio: ['ignore', 'pipe', 'pipe'] });
  const output: Buffer[] = [];
  child.stdout.on('data', (part: Buffer) => output.push(part));
  child.stderr.on('data', (part: Buffer) => output.push(part));
  return new Promise((resolve) => {
    child.on('close', (code) => {
      process.stdout.write(Buffer.concat(output));
      console.log(
        `${stage}: ${code === 0 ? 'passed' : 'FAILED'} after ${((Date.now() - began) / 1000).toFixed(1)} s\n`,
      );
      resolve(code === 0);
    });
  });
}

const results = await Promise.all(together.map(run));
for (const stage of after) results.push(results.every(Boolean) && (await run(stage)));
const failed = results.filter((passed) => !passed).length;
console.log(`${results.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
