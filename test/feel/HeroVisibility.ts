// Measures whether the hero stays visible in a crowd: how long others cover her, how long the background is blurred, and how
// many damage numbers are hidden.
import { director } from '../../src/engine/director';
import { BattleNumTip } from '../../src/fight/effects/BattleNumTip';
import { Character } from '../../src/fight/fighters/Character';
import { Measure, type Measured } from './Measure';

/** Points on her body to check, from the feet up, as shares of its height. */
const COLUMNS = [-0.2, 0, 0.2];
const ROWS = [0.1, 0.3, 0.5, 0.7, 0.9];
/** Opacity from which her silhouette over the crowd counts as visible. */
const CLEAR = 200;

/**
 * Tells whether something covers a point. The points lie in the same coordinates as the hero's
 * node, so an implementation must compare in these.
 */
type Hides = (x: number, y: number) => boolean;

export class HeroVisibility extends Measure {
  private frames = 0;
  private covered = 0;
  private blurred = 0;
  private numbers = 0;
  private hidden = 0;

  override animate(): void {
    const field = director.root.find('BattleField');
    const { hero, battle, rooms } = this;
    // Frames without a running hero or during a pause count neither as covered nor in the total.
    if (!field || !hero?.node.running || !battle || battle.isPause) return;
    this.frames++;
    if (rooms?.currRoom?.backdrop?.effect?.kind === 'radialBlur') this.blurred++;
    // Counted anew in each measured frame: a number that is seen for 30 frames adds 30 to the
    // total, so the share is weighted by time.
    const numbers = field.getAllBelow(BattleNumTip).filter(({ isSeen }) => isSeen);
    this.numbers += numbers.length;
    // Looks only at later numbers in the list, so a pair is checked once. A number covered by
    // several others still counts once.
    this.hidden += numbers.filter((one, i) => numbers.slice(i + 1).some((later) => later.covers(one))).length;
    // Numbers and fighters are judged together, since several small covers can add up to half of
    // her body.
    if (this.isCovered([...numbers.map(hidesLikeNumber), ...this.fightersInFront()])) this.covered++;
  }

  private isCovered(others: readonly Hides[]): boolean {
    const { node, realBodyHeight } = this.hero!;
    // For a body height of 200, the columns lie at -40, 0 and 40 from her node, and the rows from
    // 20 to 180 above it.
    const spots = COLUMNS.flatMap((x) => ROWS.map((y) => [node.x + x * realBodyHeight, node.y + y * realBodyHeight]));
    const hidden = spots.filter(([x, y]) => others.some((hides) => hides(x!, y!)));
    // There are 15 points, so at least 8 must be hidden.
    return hidden.length > spots.length / 2;
  }

  private fightersInFront(): Hides[] {
    const hero = this.hero!;
    const overlay = this.rooms?.currRoom?.hpBarLayer.find('heroOverlay');
    // While the silhouette is clear enough, fighters hide nothing, but damage numbers still do.
    if (overlay && overlay.opacity >= CLEAR) return [];
    const others = hero.node
      .parent!.getAllBelow(Character)
      .filter(({ node }) => node.running && node.zIndex > hero.node.zIndex);
    return others.map(({ node, realBodyHeight: height }) => (x, y) => {
      // A fighter counts as a box standing on its node: with a height of 100, it reaches 35 to
      // both sides and 100 upwards.
      return Math.abs(x - node.x) < 0.35 * height && y > node.y && y < node.y + height;
    });
  }

  results(): Measured[] {
    // Dividing by 1 instead of 0 makes a share 0 % when nothing was counted, rather than NaN,
    // which would break any limit.
    const share = (part: number, whole: number) => (100 * part) / (whole || 1);
    return [
      {
        what: 'time with half of the hero hidden',
        value: share(this.covered, this.frames),
        unit: '%',
        limit: 3,
      },
      { what: 'time with a blurred background', value: share(this.blurred, this.frames), unit: '%', limit: 5 },
      { what: 'damage numbers hidden by others', value: share(this.hidden, this.numbers), unit: '%', limit: 5 },
    ];
  }
}

function hidesLikeNumber({ numLabel, node }: BattleNumTip): Hides {
  // Goes through world coordinates because the label can be offset within its tip, while the
  // result must be relative to the tip's parent.
  const { x, y } = node.parent!.fromWorld(numLabel.node.toWorld());
  const { width, height } = numLabel.node;
  return (atX, atY) => Math.abs(atX - x) < width / 2 && Math.abs(atY - y) < height / 2;
}
