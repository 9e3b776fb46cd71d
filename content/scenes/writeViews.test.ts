import { expect, test } from 'vitest';
import { box, label, page, text } from './kit';
import { Piece } from './kit/Piece';
import { viewsOf } from './writeViews';

test('a view class has its parts as typed fields; a view inside holds its own', () => {
  const inner = new Piece('View', 100, 40).as('uiTop').put(label('名字', text.name).as('lblName'));
  const cell = box(10, 10).as('head').of('view/common/PlayerHead');
  const code = viewsOf({ 'ui/login/LoginMain': page().put(inner).put(cell).node });
  expect(code).toContain('export namespace ui.login {\n  export class LoginMainUI extends View {');
  expect(code).toContain('declare uiTop: View & { lblName: Label };');
  expect(code).toContain("import type { PlayerHead } from '#view/common/PlayerHead';");
  expect(code).not.toContain('declare lblName');
});
