/*
 * Shows a dialog page with a row for making a new list, followed by the rows that the controller
 * loads. One controller serves the page for its whole life: it loads the rows, carries out the
 * edits and starts a sync when the page closes. An edit goes through change, which waits for it,
 * reports a failure and reloads the rows. Check marks therefore come from loaded data, not from
 * the press itself.
 */
import { useEffect, useState } from "react";
import { FlatList, View } from "react-native";
import { useStore } from "zustand";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { AddToController, type AddToLists } from "@/catalogue/addTo/AddToController";
import { LogTag } from "@/core/shared/LogTag";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { QVSvgPlus } from "@/core/ui/icons/QVSvgPlus";
import { GroupedTableStyles, type TableItem, UITableItem } from "@/core/ui/tables/UITableItem";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { DialogPage } from "@/scenes/shared/overlay/Dialog";
import { NamePrompt } from "./NamePrompt";

interface AddToScreenProps {
  title: string;
  createLists: () => AddToLists;
}

const DONE = {};

/**
 * Lets the learner add an item to playlists, or a word to flashcard sets. Lists that already
 * contain the item or word have a check mark. Pressing such a list removes it from there.
 */
export const AddToScreen = ({ title, createLists }: AddToScreenProps) => {
  const styles = useStyles(AddToStyles);
  const table = useStyles(GroupedTableStyles);
  // The initializer runs on the first render only. Callers pass a new createLists function on each
  // render, which must not replace the controller and its lists.
  const [controller] = useState(() => new AddToController(createLists()));
  const [isNaming, setIsNaming] = useState(false);
  // Kept here and not in the prompt, so a typed name is still there when the prompt is cancelled
  // and opened again.
  const [name, setName] = useState("");
  // Loads the lists again after a sync, which may have changed their IDs.
  const flags = useStore(MyContentSectionsStore, ({ sections }) => sections);
  const rows = useLoaded(() => controller.loadData(), [flags], LogTag.EXPLORE);
  // The effect consists of a cleanup only. The controller stays the same, so the sync starts once,
  // when the page goes away.
  useEffect(() => () => inBackground(controller.syncWithServer(), [LogTag.SYNC]), [controller]);

  // Takes an edit that is already running. The reload also follows a failure, so the rows return
  // to what is really loaded.
  const change = async (edit: Promise<void>) => {
    try {
      await edit;
    } catch (error) {
      const text = _("Your change couldn't be saved. Please try again.");
      new ErrorManager(error).log([LogTag.EXPLORE]).showToUser(text);
    }
    rows.reload();
  };
  const save = () => {
    setIsNaming(false);
    void change(controller.addNewGroup(name));
  };

  const { newTitle, newDescription } = controller.lists;
  // The first row is there even before anything has loaded. If a later reload fails, the old rows
  // stay, because the failure message needs an empty rows.value.
  const items: TableItem[] = [
    {
      title: newTitle,
      accessoryView: <QVSvgPlus style={styles.plus} />,
      onPress: () => setIsNaming(true),
    },
    ...(rows.value ?? []).map((row) => ({
      title: row.title,
      selected: row.isHolding,
      onPress: () => void change(controller.itemTap(row.id)),
    })),
  ];

  return (
    <DialogPage name={title}>
      <NavigationHeader title={title} leftButton={null} rightButton={DONE} showLine />
      {rows.failure && !rows.value ? (
        <FailureMessage failure={rows.failure} reload={rows.reload} />
      ) : (
        <FlatList
          data={items}
          keyExtractor={(_item, index) => String(index)}
          renderItem={({ item }) => <UITableItem item={item} />}
          ItemSeparatorComponent={() => <View style={table.separator} />}
        />
      )}
      {isNaming && (
        <NamePrompt
          title={newTitle}
          description={newDescription}
          value={name}
          onChange={setName}
          onSave={save}
          onCancel={() => setIsNaming(false)}
        />
      )}
    </DialogPage>
  );
};

const AddToStyles = createStyleSheet(({ colors }) => ({
  plus: { width: 24, color: colors.primarySupport },
}));
