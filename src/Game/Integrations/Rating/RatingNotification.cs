using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Integrations.Rating;

/// <summary>Asks the player whether he likes the game. He can say that he doesn't want to be asked again.</summary>
public sealed class RatingNotification : AbstractNotification<RatingNotificationData>
{
    public CheckBox NeverAgain = null!;

    [Operation]
    public void OnNeverAgainChanged(bool on) => World.System<Preferences>().Set(RatingManager.Hide, on ? 1 : 0);

    protected override void ProcessData(RatingNotificationData data)
    {
        Content!.Content = Loca.Get("rating_text");
        NeverAgain.Set(false);
    }
}
