/*
 * Registers `Index` as the root component when the module is loaded.
 */
import { registerRootComponent } from "expo";
import { Index } from "./Index";

registerRootComponent(Index);
