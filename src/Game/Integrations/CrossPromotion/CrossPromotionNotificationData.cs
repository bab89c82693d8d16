using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Backend;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>An advertisement of the publisher.</summary>
public sealed class CrossPromotionNotificationData : BackendNotificationData
{
    public required Sprite Background { get; init; }
    public string Link { get; init; } = "";

    /// <summary>Around the picture, as web pages write colours.</summary>
    public string ColorValue { get; init; } = "";

    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.None;
}
