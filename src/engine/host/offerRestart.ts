// The page's own line over the game, for when it cannot go on: why, and a tap that starts it anew. It lies in
// `index.html`, since it has to work before any script has come; trial pages have none.
declare global {
  interface Window {
    offerRestart?: (why: string) => () => void;
    /** Offers it by itself when no new file has come for long; returns what ends the waiting. */
    waitForFiles?: () => () => void;
  }
}

/** Returns what takes the line away, should the game go on after all. */
export function offerRestart(why: string): () => void {
  return window.offerRestart?.(why) ?? (() => {});
}

export function isRestartOffered(): boolean {
  return document.querySelector('.offer') !== null;
}
