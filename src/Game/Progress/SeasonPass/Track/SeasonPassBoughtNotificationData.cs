/*
 * Puts the translated name of the row into the popup's title and text as it is constructed, and
 * keeps the type, by which the notification finds the icon.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SeasonPass.Track;

/// <summary>The row of rewards that the player has bought.</summary>
public sealed class SeasonPassBoughtNotificationData : BaseNotificationData
{
    public SeasonPassBoughtNotificationData(SeasonPassType type)
    {
        Type = type;
        // Premium gives the key season_pass_type_premium.
        var name = Loca.Get($"season_pass_type_{type}".ToLowerInvariant());
        Title = Loca.Get("season_pass_bought_notification_title", "type", name);
        Content = Loca.Get("season_pass_bought_notification_text", "type", name);
    }

    public SeasonPassType Type { get; }
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
