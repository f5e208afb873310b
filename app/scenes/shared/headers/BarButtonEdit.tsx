/*
 * Shows a header button that calls `toggleEditing` of `ListEditingStore`; it looks the same
 * whether editing is on or off.
 */
import { useStore } from "zustand";
import { ListEditingStore } from "@/core/stores/ListEditingStore";
import { QVSvgEdit } from "@/core/ui/icons/QVSvgEdit";
import { _ } from "@/i18n/_";
import { BarButton } from "./BarButton";

export const BarButtonEdit = () => {
  const toggleEditing = useStore(ListEditingStore, (state) => state.toggleEditing);
  return <BarButton name={_("Edit")} Icon={QVSvgEdit} onPress={toggleEditing} />;
};
