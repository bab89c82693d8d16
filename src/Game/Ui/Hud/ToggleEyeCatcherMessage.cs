using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>A button that is only there now and then has come or gone.</summary>
public sealed class ToggleEyeCatcherMessage(object sender, bool visible) : MessageBase(sender)
{
    public bool Visible => visible;
}
