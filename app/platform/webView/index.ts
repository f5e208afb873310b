import { createElement, useEffect, useEffectEvent, useImperativeHandle, useRef } from "react";
import type { WebViewComponent, WebViewProps } from "./types";

/** A page that is passed as HTML mustn't have access to the app's data in this browser. */
const WITHOUT_ORIGIN = { origin: "null", target: "*", sandbox: "allow-scripts" };
const withOrigin = (origin: string) => ({ origin, target: origin, sandbox: undefined });

const rightsOf = (source: WebViewProps["source"]) =>
  "html" in source
    ? WITHOUT_ORIGIN
    : withOrigin(new URL(source.address, window.location.href).origin);

const STYLE = { border: 0, display: "block", width: "100%", height: "100%" };

export const WebView: WebViewComponent = ({ ref, source, title, onMessage }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const { origin, target, sandbox } = rightsOf(source);

  const receive = useEffectEvent((event: MessageEvent) => {
    const isFromPage = event.source === frame.current?.contentWindow && event.origin === origin;
    if (isFromPage && typeof event.data === "string") onMessage(event.data);
  });

  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    addEventListener("message", listener);
    return () => removeEventListener("message", listener);
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      // Browsers don't let the app run scripts in pages of other origins. So the page gets the
      // script as a message and runs it itself.
      run: (script) => frame.current?.contentWindow?.postMessage(script, target),
    }),
    [target],
  );

  const page = "html" in source ? { srcDoc: source.html } : { src: source.address };
  return createElement("iframe", {
    ...page,
    ref: frame,
    title,
    sandbox,
    allow: "autoplay; encrypted-media",
    style: STYLE,
  });
};
