using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Backend;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>An article that the server has for the player.</summary>
public sealed class NewsData : BackendNotificationData
{
    /// <summary>None for the usual paper.</summary>
    public Sprite? Background { get; init; }

    /// <summary>The animal that it is about, if any.</summary>
    public string? AnimalId { get; init; }

    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
}
