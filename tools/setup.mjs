// Brings a fresh machine to where the other tools can run, then runs the one that is named.
// Plain JavaScript without packages, since there may be none yet.
//   node tools/setup.mjs [--browser] [--webkit] [--turn KIND] --then FILE.ts [arguments]
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) stop(`Node.js 20.19 or newer is needed, this is ${process.version}`);

installPackages();
const then = process.argv.indexOf('--then');
const options = process.argv.slice(2, then < 0 ? undefined : then);
if (options.includes('--browser')) installChromium();
if (options.includes('--webkit')) installWebKit();
if (options.includes('--turn')) {
  const { takeTurn } = await import('./turn.mjs');
  await takeTurn(options[options.indexOf('--turn') + 1]);
}
if (then >= 0) {
  const file = process.argv[then + 1];
  process.argv = [process.argv[0], file, ...process.argv.slice(then + 2)];
  const { runTool } = await import('./bundle.mjs');
  await runTool(file);
}

function installPackages() {
  if (installed()) return;
  console.log('installing packages …');
  // "npm ci" empties the folder first, which would break whatever runs at the same time.
  const how = existsSync('node_modules') ? 'install' : 'ci';
  // Through a shell, since npm is a script on Windows.
  const npm = spawnSync(`npm ${how} --no-audit --no-fund`, { shell: true, stdio: ['ignore', 'ignore', 'inherit'] });
  if (npm.status !== 0) stop(`"npm ${how}" failed: is the npm registry within reach?`);
}

/** Whether the installed packages are those of the lock file. npm lists in a hidden file what it has installed. */
function installed() {
  const hidden = 'node_modules/.package-lock.json';
  if (!existsSync(hidden)) return false;
  const there = JSON.parse(readFileSync(hidden, 'utf8')).packages;
  const wanted = JSON.parse(readFileSync('package-lock.json', 'utf8')).packages;
  return Object.entries(wanted).every(
    ([path, entry]) => !path || entry.optional || entry.peer || there[path]?.version === entry.version,
  );
}

/** Installs Debian's Chromium, unless the machine has one or `CHROMIUM` names one. */
function installChromium() {
  if (process.env.CHROMIUM || which('chromium') || which('google-chrome')) return;
  if (!mayInstall()) stop('a Chromium is needed: install one, or name it in CHROMIUM');
  install('Chromium', 'chromium');
  if (!which('chromium')) stop('Debian gave no Chromium: install one, or name it in CHROMIUM');
}

/** Installs the engine of iPhone browsers, and a display for it. Without them only the WebKit test fails. */
function installWebKit() {
  if (which('WebKitWebDriver') && which('Xvfb')) return;
  if (mayInstall()) install('WebKit', '--no-install-recommends', 'webkit2gtk-driver', 'xvfb');
}

function mayInstall() {
  return process.getuid?.() === 0 && which('apt-get');
}

function install(name, ...packages) {
  console.log(`installing ${name} …`);
  const quiet = { stdio: ['ignore', 'ignore', 'inherit'], env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
  spawnSync('apt-get', ['update', '-qq'], quiet);
  spawnSync('apt-get', ['install', '-y', '-qq', ...packages], quiet);
}

function which(name) {
  try {
    return execFileSync('which', [name], { stdio: ['ignore', 'pipe', 'ignore'] })
      .toString()
      .trim();
  } catch {
    return '';
  }
}

function stop(reason) {
  console.error(reason);
  process.exit(1);
}
