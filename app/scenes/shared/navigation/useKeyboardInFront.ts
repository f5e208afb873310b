import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";
import { timers } from "@/platform/timers";

const COVERED = 'div[aria-hidden="true"]';

const setInert = (elements: Iterable<HTMLElement>, isInert: boolean) => {
  for (const element of elements) element.inert = isInert;
};

const isCovered = (element: Element) => element.closest(COVERED) !== null;

/**
 * Takes the focus away from a page that gets covered, because screen readers would go on reading
 * there. When the page is in front again, the focus returns to where it was, so that learners
 * needn't tab through a long list once more.
 */
function followFocus() {
  const openers: HTMLElement[] = [];
  let latest: EventTarget | null = null;
  const onFocus = ({ target }: FocusEvent) => {
    latest = target;
  };
  const onPageChange = () => {
    if (latest instanceof HTMLElement && isCovered(latest)) {
      openers.push(latest);
      latest.blur();
      latest = null;
    }
    while (openers.at(-1)?.isConnected === false) openers.pop();
    const opener = openers.at(-1);
    if (!opener || isCovered(opener)) return;
    openers.pop();
    const { activeElement } = document;
    if (!activeElement || activeElement === document.body) opener.focus({ preventScroll: true });
  };
  return { onFocus, onPageChange };
}

/**
 * Keeps the focus on the page in front when the learner presses Tab. Pages behind a transparent
 * page are still visible, so browsers would move the focus there, too. Covered pages are therefore
 * inert while the browser looks for the next control.
 */
export const useKeyboardInFront = (navigation: NavigationContainerRef<ParamListBase>) => {
  useEffect(() => {
    const { onFocus, onPageChange } = followFocus();
    const onKeyDown = ({ key }: KeyboardEvent) => {
      if (key !== "Tab") return;
      const hidden = [...document.querySelectorAll<HTMLElement>(COVERED)];
      setInert(hidden, true);
      timers.after(0, () => setInert(hidden, false));
    };
    const endFollowing = navigation.addListener("state", onPageChange);
    addEventListener("focusin", onFocus);
    addEventListener("keydown", onKeyDown, true);
    return () => {
      endFollowing();
      removeEventListener("focusin", onFocus);
      removeEventListener("keydown", onKeyDown, true);
    };
  }, [navigation]);
};
