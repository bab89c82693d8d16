namespace Marvet.Services.AccountDeletion;

/// <summary>What players are told about the deletion, in one language. Some of it differs for accounts of the web portal.</summary>
public sealed record LanguageEntry(
    string Langcode, string PopupHeaderText, string DefaultPopupText, string PortalPopupText, string ConfirmationText,
    string DefaultButtonText, string PortalButtonText, string DeletionSuccessfulText, string DeletionErrorText);
