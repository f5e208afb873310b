import { render } from "@testing-library/react";
import { TAB } from "@/content/vocabulary/InBetweenController";
import { EntityType } from "@/core/shared/EntityType";
import { Entity } from "@/database/entities/Entity";
import { EntityInBetweenStatusIndicator } from "./EntityInBetweenStatusIndicator";

test.each([
  ["a video without a dialogue", EntityType.VIDEO, TAB.DIALOGUE, "no-featured-words"],
  ["an audio item without added words", EntityType.AUDIO, TAB.ADDED_VOCAB, "no-featured-words"],
  ["an empty flashcard set", EntityType.FLASHCARD, TAB.VOCAB, "smile-positive"],
])("the page of %s shows the right picture", (_name, type, tab, picture) => {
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
