// The visible part of the scene in design units, and nodes that follow it.
import { Component } from './component';
import { Node } from './node';
import { Signals } from './signals';

export const DESIGN_WIDTH = 720;
export const DESIGN_HEIGHT = 1280;

interface ScreenEvents {
  RESIZED: [];
}

export interface Edges {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

export const screen = {
  width: DESIGN_WIDTH,
  height: DESIGN_HEIGHT,
  /** Device pixels (not CSS pixels) per design unit. */
  sharpness: 1,
  /** Insets of the safe area (notch, system bars), in design units. */
  safe: { top: 0, bottom: 0, left: 0, right: 0 } as Edges,
  events: new Signals<ScreenEvents>(),

  /**
   * Fits the design area into the frame. Taller frames than 9:16 show more height of the scene, wider ones more width.
   */
  fit(frameWidth: number, frameHeight: number, safe: Edges = { top: 0, bottom: 0, left: 0, right: 0 }): void {
    const tall = frameHeight / frameWidth >= DESIGN_HEIGHT / DESIGN_WIDTH;
    const scale = tall ? frameWidth / DESIGN_WIDTH : frameHeight / DESIGN_HEIGHT;
    screen.width = frameWidth / scale;
    screen.height = frameHeight / scale;
    screen.sharpness = scale;
    screen.safe = {
      top: safe.top / scale,
      bottom: safe.bottom / scale,
      left: safe.left / scale,
      right: safe.right / scale,
    };
    screen.events.emit('RESIZED');
  },
};

class FollowScreen extends Component {
  override onEnable(): void {
    screen.events.on('RESIZED', this.follow, this);
    this.follow();
  }

  override onDisable(): void {
    screen.events.offOwner(this);
  }

  follow(): void {
    const { node } = this;
    const middle = { x: screen.width / 2, y: screen.height / 2 };
    Object.assign(node, node.parent?.fromWorld(middle) ?? middle);
    node.setSize(screen.width, screen.height);
  }
}

/** A node as large as the visible screen, with its origin in the middle. Follows changes of the window. */
export function screenBox(name = 'Canvas'): Node {
  const node = new Node(name, {
    x: screen.width / 2,
    y: screen.height / 2,
    width: screen.width,
    height: screen.height,
  });
  node.add(FollowScreen);
  return node;
}

class Pinned extends Component {
  edges: Partial<Edges> = {};

  override onLoad(): void {
    this.node.on('SIZE_CHANGED', this.place, this);
  }

  override onEnable(): void {
    screen.events.on('RESIZED', this.place, this);
    this.place();
  }

  override onDisable(): void {
    screen.events.offOwner(this);
  }

  place(): void {
    const { node, edges } = this;
    const { safe } = screen;
    if (edges.left !== undefined && edges.right !== undefined) {
      node.width = screen.width - safe.left - safe.right - edges.left - edges.right;
    }
    if (edges.top !== undefined && edges.bottom !== undefined) {
      node.height = screen.height - safe.top - safe.bottom - edges.top - edges.bottom;
    }
    const { width, height, anchorX, anchorY } = node;
    if (edges.left !== undefined) node.x = -screen.width / 2 + safe.left + edges.left + width * anchorX;
    else if (edges.right !== undefined) node.x = screen.width / 2 - safe.right - edges.right - width * (1 - anchorX);
    if (edges.bottom !== undefined) node.y = -screen.height / 2 + safe.bottom + edges.bottom + height * anchorY;
    else if (edges.top !== undefined) node.y = screen.height / 2 - safe.top - edges.top - height * (1 - anchorY);
  }
}

/** Keeps a child of a `screenBox` at fixed distances from its edges, inside the safe area. */
export function pin<N extends Node>(node: N, edges: Partial<Edges>): N {
  const pinned = node.get(Pinned);
  if (pinned) {
    pinned.edges = edges;
    if (pinned.running) pinned.place();
  } else node.add(Pinned, { edges });
  return node;
}
