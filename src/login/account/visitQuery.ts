type Visitor = (value: string | undefined, key: string, index: number, count: number) => void;

/** Each pair of the query of an address, as it stands there. A fragment is no part of it. */
export function visitQuery(url: string, visit: Visitor) {
  const start = url.indexOf('?');
  const query = start < 0 ? '' : url.slice(start + 1).split('#')[0];
  if (!query) return;
  const items = query.split('&');
  items.forEach((item, index) => {
    const [key, value] = item.split('=');
    // The text of a record may hold the sign itself.
    visit(key === 'deviceInfo' ? item.slice(key.length + 1) : value, key, index, items.length);
  });
}
