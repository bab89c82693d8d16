using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>The window on the screen is to close, whether it likes to or not.</summary>
public sealed class CloseCurrentWindowMessage(object sender) : MessageBase(sender);
