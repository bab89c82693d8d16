using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Donations;

/// <summary>The window is to show this event.</summary>
public sealed class GuildDonationEventWindowAction(GuildDonationEvent template) : BaseWindowAction
{
    public GuildDonationEvent Template => template;
}
