using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The menu is to unfold, or to fold again.</summary>
public sealed class ToggleMenuButtonsMessage(object sender, bool show) : MessageBase(sender)
{
    public bool Show => show;
}
