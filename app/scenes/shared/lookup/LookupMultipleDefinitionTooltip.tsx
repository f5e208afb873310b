import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useEffect, useState } from "react";
import { Modal, Pressable, StyleSheet } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { _ } from "@/i18n/_";
import {
  type WordLookupManager,
  WordLookupShowState,
  type WordLookupState,
} from "@/player/lookup/WordLookupManager";
import { useBackAction } from "../navigation/useBackAction";
import { Dialog } from "../overlay/Dialog";
import { TooltipWithDefinitions, WordLookupTooltipPosition } from "./TooltipWithDefinitions";

interface LookupTooltipProps {
  lookupManager: WordLookupManager;
  /** Called when the state of the lookup changes, for example when the tooltip opens or closes. */
  stateListeners?: readonly ((state: WordLookupState) => void)[];
  tooltipPosition?: WordLookupTooltipPosition;
  /**
   * If false, the tooltip is part of the page and stays open while the learner looks at a
   * definition.
   */
  useModal?: boolean;
}

const NO_LISTENERS: LookupTooltipProps["stateListeners"] = [];

/** A tooltip with the possible meanings of a tapped word. Pressing a meaning opens its page. */
export const LookupMultipleDefinitionTooltip = (props: LookupTooltipProps) => {
  const { lookupManager, stateListeners = NO_LISTENERS, useModal = true } = props;
  const { tooltipPosition = WordLookupTooltipPosition.TOP } = props;
  const [state, setState] = useState(() => lookupManager.getCurrentState());
  const isShown = state.showState !== WordLookupShowState.NONE;

  useEffect(() => {
    lookupManager.setStateListeners([setState, ...stateListeners]);
    setState(lookupManager.getCurrentState());
    return () => void lookupManager.removeStateListeners();
  }, [lookupManager, stateListeners]);

  const hide = () => lookupManager.hideTooltip();
  useBackAction(useModal && isShown, hide);
  const open = (definition: DefinitionType) => {
    if (useModal) hide();
    const tap = lookupManager.onWordPressed({ definition, lookupOnly: true });
    inBackground(tap, [LogTag.PLAYER]);
  };

  const content = isShown && (
    <>
      <Pressable
        role="button"
        aria-label={_("Close")}
        onPress={hide}
        style={StyleSheet.absoluteFill}
      />
      <TooltipWithDefinitions
        definitionsList={state.definitions}
        isLoading={state.showState === WordLookupShowState.LOADING}
        onPress={open}
        position={tooltipPosition}
        yWordCoordinate={lookupManager.getLatestWordTapOptions()?.pressYCoors}
      />
    </>
  );
  const name = titleOf(state.definitions[0]);
  if (!useModal)
    return (
      isShown && (
        <InPlace name={name} onClose={hide}>
          {content}
        </InPlace>
      )
    );
  return (
    <Modal transparent visible={isShown} aria-label={name} onRequestClose={hide}>
      {content}
    </Modal>
  );
};

/** All definitions of a word have the same title, so the first one will do. */
const titleOf = (definition?: DefinitionType) =>
  definition && new TitlePreparator().getDefinitionTitle(definition);

interface InPlaceProps {
  /** The label for screen readers. */
  name?: string;
  onClose: () => void;
  children: ReactNode;
}

/**
 * A tooltip within the page. Like a modal, it closes with the Escape key or the phone's back
 * button.
 */
const InPlace = ({ name, onClose, children }: InPlaceProps) => {
  useBackAction(useIsFocused(), onClose);
  return (
    <Dialog name={name} onClose={onClose} style={StyleSheet.absoluteFill}>
      {children}
    </Dialog>
  );
};
