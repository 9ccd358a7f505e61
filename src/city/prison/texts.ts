/**
 * Id of the message that a prisoner has fled, shared by PrisonController and PrisonPanel.
 */
export const TEXT_ESCAPED = 7304006;
