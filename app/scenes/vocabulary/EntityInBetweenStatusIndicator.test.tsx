/*
 * Checks which picture is shown for an empty list that has loaded without a failure. The type of
 * the item decides between the hint about adding words and the plain message.
 */
import { render } from "@testing-library/react";
import { TAB } from "@/content/vocabulary/InBetweenController";
import { EntityType } from "@/core/shared/EntityType";
import { Entity } from "@/database/entities/Entity";
import { EntityInBetweenStatusIndicator } from "./EntityInBetweenStatusIndicator";

// The flashcard message names no picture of its own, so the last case expects the one that
// `PageMessage` shows by default.
test.each([
  ["a video without a dialogue", "no-featured-words", EntityType.VIDEO, TAB.DIALOGUE],
  ["an audio item without added words", "no-featured-words", EntityType.AUDIO, TAB.ADDED_VOCAB],
  ["an empty flashcard set", "smile-positive", EntityType.FLASHCARD, TAB.VOCAB],
])('the page of %s shows the picture "%s"', (_name, picture, type, tab) => {
  const { container } = render(
    <EntityInBetweenStatusIndicator
      entity={Object.assign(new Entity(), { type })}
      list={{ tab, rows: [] }}
      isLoading={false}
      reload={vi.fn()}
      headHeight={0}
    />,
  );
  expect(container.querySelector("img")?.src).toContain(picture);
});
