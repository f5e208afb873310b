/*
 * Puts the link that opened the app and those that arrive later into one inbox.
 */
import { Linking } from "react-native";
import { LinkInbox } from "./LinkInbox";
import type { IncomingLinks } from "./types";

const inbox = new LinkInbox();

// The initial URL is null if no link opened the app.
void Linking.getInitialURL().then((link) => link && inbox.receive(link));
Linking.addEventListener("url", ({ url }) => inbox.receive(url));

export const incomingLinks = inbox satisfies IncomingLinks;
