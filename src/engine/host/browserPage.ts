// Shows a web page in a frame that follows a node.
import type { Node } from '../node';
import { coverNode } from './coverNode';

export function showPageOver(canvas: HTMLCanvasElement, url: string, at: Node): () => void {
  const frame = document.createElement('iframe');
  // The page must not navigate away from the game.
  frame.sandbox.add('allow-scripts', 'allow-forms', 'allow-popups');
  frame.src = url;
  frame.style.border = 'none';
  document.body.append(frame);
  const follow = () => {
    if (!frame.isConnected) return;
    coverNode(canvas, frame, at);
    requestAnimationFrame(follow);
  };
  follow();
  return () => frame.remove();
}
