/**
 * Copies a value recursively; primitives and functions are returned as they are. The value must
 * not contain itself, or the recursion wouldn't end.
 */
const copyOf = (value: unknown): unknown => {
  if (typeof value !== "object" || value === null) return value;
  if (Array.isArray(value)) return value.map(copyOf);
  if (value instanceof Date) return new Date(value);
  // Keeps the prototype without running the constructor.
  const copy = Object.create(Object.getPrototypeOf(value));
  // Descriptors copy getters as getters, where reading the properties would store their current
  // results.
  for (const [key, property] of Object.entries(Object.getOwnPropertyDescriptors(value))) {
    if ("value" in property) property.value = copyOf(property.value);
    Object.defineProperty(copy, key, property);
  }
  return copy;
};

export class Cloneable {
  /** Unlike `structuredClone`, keeps the class of each object, including its methods. */
  static deepCopy<Value>(value: Value): Value {
    return copyOf(value) as Value;
  }
}
