import '#engine/headless';
import { expect, test } from 'vitest';
import { Node } from '#engine/Node';
import { dispatch, PointerEvent } from '#engine/Pointer';
import { stage } from '#engine/Stage';
import { freshStage } from '#engine/testing';
import type { Label } from '#engine/text/Label';
import { showToolTips } from './toolTips';

test('developers see the number of what is under the mouse', () => {
  freshStage();
  const cell = stage.addChild(new Node());
  const icon = cell.addChild(new Node());
  showToolTips();
  const tip = stage.nodes.at(-1) as Label;
  const over = (node: Node) => {
    dispatch(new PointerEvent('mouseover', node, 0, 0));
    return tip.text;
  };
  cell.dataSource = { refId: 105 };
  expect([over(icon), over(stage)]).toEqual(['105', '']);
});
