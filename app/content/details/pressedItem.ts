import type { Entity } from "@/database/entities/Entity";

let pressed: Entity | undefined;

/** Remembers a pressed item, so that its page can show it while the rest is loading. */
export const rememberPressed = (entity: Entity): void => {
  pressed = entity;
};

export const getPressed = (tag: string): Entity | undefined =>
  pressed?.getTag(true) === tag ? pressed : undefined;
