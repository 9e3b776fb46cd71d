const resting = new Set<unknown>();

/**
 * For every control that spends something: it rests until its request has settled, so a second tap does nothing. It
 * looks as ever meanwhile, since most replies come within a blink. Controls that must not be used side by side rest
 * together when they are given as a list. Resolves with nothing when the control was resting.
 *
 *     this.view.btnBuy.on('click', () => spend(this.view.btnBuy, () => ShopProxy.re.sendShopPurchaseItem(id)));
 */
export async function spend<T>(control: unknown, request: () => Promise<T>): Promise<T | undefined> {
  const controls = Array.isArray(control) ? control : [control];
  if (controls.some(isResting)) return undefined;
  for (const each of controls) resting.add(each);
  try {
    return await request();
  } finally {
    for (const each of controls) resting.delete(each);
  }
}

export const isResting = (control: unknown): boolean => resting.has(control);

/** At the logout, which leaves requests unanswered. */
export const endRests = () => resting.clear();
