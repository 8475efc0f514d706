// Cheap phones keep their web view for years. This adds the methods that those of 2021 lack.
Object.hasOwn ??= (object, key) => Object.prototype.hasOwnProperty.call(object, key)

function at(this: ArrayLike<unknown>, place: number) {
  return this[place < 0 ? this.length + place : place]
}
for (const { prototype } of [Array, String])
  // Not enumerable, so that `for…in` over an array skips it.
  if (!('at' in prototype)) Object.defineProperty(prototype, 'at', { value: at, writable: true, configurable: true })
