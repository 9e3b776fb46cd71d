/** Browsers inside other apps, and pages that came over an open line, may offer no clipboard: there a selection is copied. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copyAsSelection(text);
  }
}

function copyAsSelection(text: string): boolean {
  const area = document.createElement('textarea');
  area.value = text;
  area.readOnly = true; // or a phone would bring up its keyboard
  Object.assign(area.style, { position: 'fixed', left: '-9999px', top: '0', fontSize: '12pt' }); // smaller letters make phones zoom
  const before = document.activeElement as HTMLElement | null;
  document.body.append(area);
  area.select();
  area.setSelectionRange(0, text.length);
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    area.remove();
    before?.focus();
  }
}
