// Cheap phones keep their web view for years. What the app uses and those of 2021 lack is filled in here, before all else.
Object.hasOwn ??= (object, key) => Object.prototype.hasOwnProperty.call(object, key)

function at(this: ArrayLike<unknown>, place: number) {
  return this[place < 0 ? this.length + place : place]
}
for (const { prototype } of [Array, String])
  // Not enumerable, as the browser's own: loops over an array's keys pass it by.
  if (!('at' in prototype)) Object.defineProperty(prototype, 'at', { value: at, writable: true, configurable: true })
