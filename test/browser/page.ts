// Runs one of the test scripts in this page: /test/browser/?script=smallScene
import { director } from '../../src/engine/director';
import { setHost } from '../../src/engine/host/host';
import { Play } from '../driver/Play';
import type { Script } from '../scripts/Script';
import { BrowserMachine } from './BrowserMachine';

const scripts = import.meta.glob<Script>('../scripts/*.ts', { import: 'default' });

async function run(name: string): Promise<unknown> {
  const script = await scripts[`../scripts/${name}.ts`]!();
  const machine = new BrowserMachine(document.querySelector('canvas')!);
  setHost(machine.host);
  globalThis.measureMemory = async () => {
    const { textures, memory, views } = machine.host.renderer.stats;
    return { textures, memory, views };
  };
  director.run(script.begin);
  return script.play(new Play(machine));
}

Object.assign(window, { result: run(new URLSearchParams(location.search).get('script')!) });
