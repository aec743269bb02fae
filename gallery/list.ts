// The list beside the stage. Every entry has an address that can be shared:
//     /gallery/?figure=hero&motion=attack_1   /gallery/?prefab=ui/prefabs/CommonDialog   /gallery/?search=ring
//     /gallery/?figure=hero&motion=attack,walk&frames=12     frame by frame
import { addressOf, type Entry, findEntry, KINDS, type Kind, labelOf } from './entries';
import type { Stage } from './stage';

/**
 * Runs the list beside a frame that holds the stage. When the stage is ready, its entries fill the
 * list; a click on a link then shows an entry there and updates the address and title. The search
 * text, kind and entries are the state from which list() redraws everything.
 */
const SIZES = ['fill', '390x844', '360x640', '1280x800'];

const element = <E extends HTMLElement>(id: string) => document.getElementById(id) as E;
const search = element<HTMLInputElement>('search');
const frame = element<HTMLIFrameElement>('stage');
const first = new URLSearchParams(location.search);
let kind: Kind = KINDS.find((name) => first.has(name)) ?? 'prefab';
let entries: Entry[] = [];

/**
 * Read anew on each call, because the stage exists only once the frame has set it up.
 */
const stage = (): Stage => frame.contentWindow!.stage!;

function show(address: string): void {
  const shown = stage().show(address);
  // If the stage shows nothing for this address, the page keeps its address, title and marks.
  if (!shown) return;
  history.replaceState(null, '', address);
  document.title = labelOf(shown.entry);
  element('parts').replaceChildren(
    link('again', address),
    ...shown.parts.map((part) => link(part.label, part.address, part.address === address)),
  );
  for (const one of element('list').querySelectorAll('a')) {
    one.classList.toggle('on', one.getAttribute('href') === addressOf(shown.entry));
  }
}

function link(text: string, address: string, isOn = false): HTMLAnchorElement {
  const made = document.createElement('a');
  made.href = address;
  made.textContent = text;
  made.classList.toggle('on', isOn);
  made.onclick = (event) => {
    // Leaves these clicks to the browser, so that an entry can open in a new tab.
    if (event.metaKey || event.ctrlKey) return;
    event.preventDefault();
    show(address);
  };
  return made;
}

function list(): void {
  // An empty search gives one empty word, which every address contains, so all entries stay.
  const words = search.value.toLowerCase().split(/\s+/);
  const found = entries.filter((entry) => words.every((word) => addressOf(entry).toLowerCase().includes(word)));
  const ofKind = found.filter((entry) => entry.kind === kind);
  element('kinds').replaceChildren(
    ...KINDS.map((name) => {
      // Counts before the filter by kind, so the buttons also tell of matches in the other kinds.
      const count = found.filter((entry) => entry.kind === name).length;
      return choice(`${name} ${count}`, name === kind, () => {
        kind = name;
        list();
      });
    }),
  );
  const bundles = [...new Set(ofKind.map(({ bundle }) => bundle))];
  element('list').replaceChildren(
    ...bundles.flatMap((bundle) => {
      const title = document.createElement('h2');
      title.textContent = bundle;
      const own = ofKind.filter((entry) => entry.bundle === bundle);
      return [title, ...own.map((entry) => link(labelOf(entry), addressOf(entry)))];
    }),
  );
}

function choice(text: string, isOn: boolean, press: () => void): HTMLButtonElement {
  const made = document.createElement('button');
  made.textContent = text;
  made.classList.toggle('on', isOn);
  made.onclick = press;
  return made;
}

function resize(size: string): void {
  const [width, height] = size.split('x');
  // "fill" has no "x", so height is undefined and the empty strings remove the fixed size.
  Object.assign(frame.style, height ? { width: `${width}px`, height: `${height}px` } : { width: '', height: '' });
  element('sizes').replaceChildren(...SIZES.map((name) => choice(name, name === size, () => resize(name))));
}

search.value = first.get('search') ?? '';
search.oninput = list;
resize(SIZES[0]!);
frame.onload = () => {
  const begin = () => {
    entries = stage().entries();
    list();
    if (findEntry(first, entries)) show(location.search);
  };
  // The stage may be there when the frame has loaded or come later; the event covers the second
  // case.
  if (frame.contentWindow!.stage) begin();
  else frame.contentWindow!.addEventListener('stage', begin);
};
frame.src = './stage.html';
