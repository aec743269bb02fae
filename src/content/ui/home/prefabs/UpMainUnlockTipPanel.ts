/*
 * Builds the celebration popup shown with newly unlocked kinds: a festive landscape with a growing
 * tree and villagers behind, a title pinned near the top, and a description, a row and a button in
 * the body. UpMainUnlockTipPanel receives the tree's UnitGrowth, the empty row and the factory
 * unlockedKind for its cells. The scenery is fixed here and takes no data.
 */
import { UpMainUnlockTipPanel } from '../../../../base/panels/UpMainUnlockTipPanel';
import { UpMainUnlockTipUnitItem } from '../../../../base/panels/UpMainUnlockTipUnitItem';
import { UnitGrowth } from '../../../../base/scene/view/UnitGrowth';
import { getAsset, picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { pin } from '../../../../engine/screen';
import { Figure } from '../../../../engine/visuals/Figure';
import { Fill } from '../../../../engine/visuals/Shape';
import { Sprite } from '../../../../engine/visuals/Sprite';
import { card, Ink, icon, put, ribbon, row, text, textButton } from '../../../../ui/kit';
import { backdrop, piece, rays, standingPopup } from '../../families/scenePanel';

/** Scale of each picture of the tree; they are drawn at different sizes. */
const TREE = [
  { from: 0, skins: [''], scale: 1.5 },
  { from: 2, skins: ['2'], scale: 1.02 },
  { from: 3, skins: ['3'], scale: 0.98 },
];

/**
 * The part in shown completes a picture path, so 'girl' becomes 'folk/girl'. The remaining fields
 * are passed on as the placement.
 */
const FOLK = [
  { shown: 'cheer', x: -268, y: 6, scale: 1.05 },
  { shown: 'girl', x: -168, y: -12, scale: 0.85 },
  { shown: 'carry', x: 164, y: -12, scale: 0.85 },
  { shown: 'cheer', x: 268, y: 6, scale: 1 },
];

/**
 * Builds one cell for the row. The card lies inside an outer node of the same size, and the
 * component gets the card as content, so the row places the outer node while the card can be
 * changed by itself.
 */
function unlockedKind(): Node {
  const node = new Node('kind', { width: 184, height: 172 });
  const content = card(node, { width: 184, height: 172 });
  const iconSprite = icon(content, undefined, 84, { y: 36 });
  const label = text(content, 'body', '', { bottom: 44 });
  const state = text(content, 'note', '', { bottom: 18, color: Ink.gain });
  node.add(UpMainUnlockTipUnitItem, { label, state, iconSprite, content });
  return node;
}

export default prefab(() => {
  // Built without a close button, so the button in the body is the way out provided here.
  const { root, body, behind } = standingPopup({ width: 656, close: false, gap: 26 }, -596);
  // The negative zIndex puts the glory behind the rest of the popup although it is added after it.
  backdrop(root, new Node('glory', { zIndex: -2 })).add(Sprite, { picture: picture('ui', 'feast/glory') });
  Object.assign(rays(behind, { size: 15, y: 270, seconds: 20 }), { color: 0xfffbe0, opacity: 90 });
  const land = put(behind, new Node('land', { width: 2400, height: 1000 }), { y: -460 });
  land.color = 0x6fb253;
  land.add(Fill);
  piece(behind, 'feast/hill');
  const tree = put(behind, new Node('tree'), { y: 60 });
  // The figure's data comes from getAsset at build time, so the mainScene bundle must already be
  // loaded when this prefab is created.
  const figure = tree.add(Figure, { bundle: 'mainScene', data: getAsset('mainScene', 'figures/unit_ds', 'figure') });
  const treeAnim = tree.add(UnitGrowth, { figure, stages: TREE, withTree: true });
  for (const { shown, ...at } of FOLK) piece(behind, `folk/${shown}`, at);

  const title = pin(put(root, new Node('title', { width: 720, height: 160 })), { top: 48 });
  // The label sits inside the ribbon, so the scale goes on its parent to enlarge the band and the
  // words together.
  ribbon(title, '恭喜！').node.parent!.scale = 1.5;
  const descLabel = text(body, 'heading', '', { size: 32 });
  const prefabParent = row(body);
  textButton(body, '确 定', { sprout: true, press: () => panel.closePanel() });
  // The factory is passed uncalled; one call gives one cell.
  const panel: UpMainUnlockTipPanel = root.add(UpMainUnlockTipPanel, {
    treeAnim,
    descLabel,
    prefabParent,
    prefabNode: unlockedKind,
  });
  return root;
});
