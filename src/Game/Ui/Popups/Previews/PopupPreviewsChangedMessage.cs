using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <summary>Other popups wait for the player to open them.</summary>
public sealed class PopupPreviewsChangedMessage(object sender) : MessageBase(sender);
