import { createElement, useImperativeHandle, useRef } from "react";
import { WebView as NativeWebView } from "react-native-webview";
import type { WebViewComponent, WebViewProps } from "./types";

const sourceOf = (source: WebViewProps["source"]) =>
  "html" in source ? { html: source.html, baseUrl: source.baseAddress } : { uri: source.address };

/**
 * Makes the page itself run the script when it is hidden, because React Native doesn't send
 * commands to views while the app is in the background.
 */
const listenWhenHidden = (script: string) =>
  `document.addEventListener("visibilitychange", () => { if (document.hidden) { ${script} } })`;

const BACKGROUND = { backgroundColor: "transparent" };

export const WebView: WebViewComponent = (props) => {
  const {
    ref,
    source,
    title,
    userAgent,
    scriptWhenHidden,
    isAllowed = () => true,
    onMessage,
    onFailure,
    onGone,
  } = props;
  const view = useRef<NativeWebView>(null);

  useImperativeHandle(
    ref,
    () => ({ run: (script) => view.current?.injectJavaScript(`${script};true;`) }),
    [],
  );

  return createElement(NativeWebView, {
    ref: view,
    source: sourceOf(source),
    accessibilityLabel: title,
    userAgent,
    injectedJavaScript: scriptWhenHidden && listenWhenHidden(scriptWhenHidden),
    originWhitelist: ["*"],
    javaScriptEnabled: true,
    domStorageEnabled: true,
    allowsFullscreenVideo: false,
    allowsInlineMediaPlayback: true,
    mediaPlaybackRequiresUserAction: false,
    style: BACKGROUND,
    onShouldStartLoadWithRequest: ({ url }) => isAllowed(url),
    onMessage: ({ nativeEvent }) => onMessage(nativeEvent.data),
    onError: () => onFailure?.(),
    onRenderProcessGone: () => onGone?.(),
    onHttpError({ nativeEvent }) {
      // Also called for images and scripts that the page loads.
      if ("address" in source && nativeEvent.url === source.address) onFailure?.();
    },
  });
};
