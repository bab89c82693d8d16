using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>What is laid over the park is to hide, as for the front view, or to show again.</summary>
public sealed class ChangeParkUiVisibilityMessage(object sender, bool visibility) : MessageBase(sender)
{
    public bool Visibility => visibility;
}
