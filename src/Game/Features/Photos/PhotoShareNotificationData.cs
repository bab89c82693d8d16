using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Photos;

/// <summary>A photo, and who says what about it.</summary>
public sealed class PhotoShareNotificationData : BaseNotificationData
{
    public Sprite? Sprite { get; set; }

    /// <summary>The advisor speaks; otherwise a photographer.</summary>
    public bool ShowAdvisorSpeaker { get; set; }

    public string HelpText { get; set; } = "";
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
