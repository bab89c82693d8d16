using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>All windows are to close.</summary>
public sealed class HideAllWindowsMessage(object sender) : MessageBase(sender);
