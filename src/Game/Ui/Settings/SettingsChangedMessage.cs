using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>The settings have arrived, or the player has changed them.</summary>
public sealed class SettingsChangedMessage(object sender, ISettings settings) : MessageBase(sender)
{
    public ISettings Settings => settings;
}
