import type { Entity } from "@/database/entities/Entity";

let pressed: Entity | undefined;

/** The page that opens shows at once what its card showed, while the database is asked for the rest. */
export const rememberPressed = (entity: Entity): void => {
  pressed = entity;
};

export const getPressed = (tag: string): Entity | undefined =>
  pressed?.getTag(true) === tag ? pressed : undefined;
