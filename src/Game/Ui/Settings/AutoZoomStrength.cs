namespace Halvorn.Fennic.Ui.Settings;

/// <summary>How near the camera comes by itself.</summary>
public enum AutoZoomStrength
{
    Disabled = 0,
    Low = 1,
    Medium = 2,
    Full = 3,
}
