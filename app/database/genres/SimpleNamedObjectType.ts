/**
 * Describes a record with just a numeric ID and a name.
 */
export interface SimpleNamedObjectType {
  id: number;
  name: string;
}
