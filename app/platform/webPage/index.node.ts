import { useEffect, useImperativeHandle, useRef, useState } from "react";
import type { WebPageComponent, WebPageProps } from "./types";

/** A page that a test plays itself. */
export interface HeldPage {
  /** As the application asks for it now. */
  props: WebPageProps;
  /** What it was told to run. */
  scripts: string[];
}

/** Those on the screen, in the order in which they came. */
export let heldPages: HeldPage[] = [];

export const WebPage: WebPageComponent = (props) => {
  const [page] = useState<HeldPage>(() => ({ props, scripts: [] }));
  const latest = useRef(page);

  useEffect(() => {
    latest.current.props = props;
  });
  useEffect(() => {
    heldPages.push(page);
    return () => {
      heldPages = heldPages.filter((held) => held !== page);
    };
  }, [page]);

  useImperativeHandle(props.ref, () => ({ run: (script) => void page.scripts.push(script) }), [
    page,
  ]);
  return null;
};
