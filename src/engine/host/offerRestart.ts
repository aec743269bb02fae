// Message over the game with a restart button. Implemented in `index.html`, because it must work before any script is
// loaded; the pages of tests and benchmarks have none.
declare global {
  interface Window {
    offerRestart?: (why: string) => () => void;
    /** Offers a restart when no new file has loaded for a while. Returns a function that ends the waiting. */
    waitForFiles?: () => () => void;
  }
}

/** Returns a function that removes the message. */
export function offerRestart(why: string): () => void {
  return window.offerRestart?.(why) ?? (() => {});
}

export function isRestartOffered(): boolean {
  return document.querySelector('.offer') !== null;
}
