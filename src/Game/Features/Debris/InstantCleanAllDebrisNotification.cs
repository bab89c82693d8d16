using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Debris;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Lets the player choose whether one debris is to go at once, or all of them.</summary>
public class InstantCleanAllDebrisNotification : StandardNotification
{
    public Badge? DiscountPercent;

    protected override void ProcessData(StandardNotificationData data)
    {
        base.ProcessData(data);
        DiscountPercent?.Label = $"-{StringUtils.FormatPercent(100 - Clearing.PercentForAll)}";
        DiscountPercent?.Object.ActiveSelf = data is InstantCleanAllDebrisNotificationData { ShowDiscountPercent: true };
    }

    /// <summary>Each stands over its button, and those count from the right.</summary>
    protected override IReadOnlyList<IBasePrice> Arrange(IReadOnlyList<IBasePrice> prices) => [.. prices.Reverse()];
}
