// npm start: the client on the stand-in. PORT names the port; otherwise it is 8000 or the next free one.
import { openSandbox } from './openSandbox';

const wanted = Number(process.env.PORT) || 0;
for (let port = wanted || 8000; ; port++) {
  try {
    const { address } = await openSandbox({ port });
    console.log(`open ${address}`);
    console.log(`     ${address}/?shell=app     inside of the native app`);
    console.log(`     ${address}/?shell=wechat  as a mini game`);
    break;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    if (!wanted) continue;
    console.error(`port ${port} is taken`);
    process.exit(1);
  }
}
