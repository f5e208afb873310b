/*
 * Passes header settings to the screen's navigation object. The methods return the instance, so
 * calls can be chained.
 */
import type { ReactElement } from "react";
import type { ScreenNavigation } from "./ScreenNavigation";

/** Sets the header and other options of a screen. */
export class NavigationOptions {
  constructor(private readonly navigation: ScreenNavigation) {}

  set(options: object): this {
    this.navigation.setOptions(options);
    return this;
  }

  setRight(build: () => ReactElement | null): this {
    return this.set({ headerRight: build });
  }

  /**
   * Text is set as `title`, while an element is wrapped in a function and set as `headerTitle`.
   */
  setTitle(title: string | ReactElement): this {
    return this.set(typeof title === "string" ? { title } : { headerTitle: () => title });
  }
}
