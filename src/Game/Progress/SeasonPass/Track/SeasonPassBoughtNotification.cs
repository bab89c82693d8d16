using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.SeasonPass.Track;

/// <summary>Welcomes the player to a row of rewards that he has bought.</summary>
public sealed class SeasonPassBoughtNotification : AbstractNotification<SeasonPassBoughtNotificationData>
{
    public Image Icon = null!;

    protected override void ProcessData(SeasonPassBoughtNotificationData data) =>
        Icon.ShowIcon(Services.GetService<ISeasonPassManager>().GetPackage(data.Type)?.Icon);
}
