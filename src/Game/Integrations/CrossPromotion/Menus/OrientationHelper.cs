using Halvorn.Engine.Device;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>Notices when the window changes between wide and high. A square one is wide.</summary>
public sealed class OrientationHelper(Display display)
{
    public Orientation CurrentOrientation { get; private set; }
    public Orientation OldOrientation { get; private set; }

    /// <summary>When it was last asked.</summary>
    public bool OrientationHasChanged { get; private set; }

    public bool IsLandscape => CurrentOrientation == Orientation.Landscape;
    public bool IsPortrait => CurrentOrientation == Orientation.Portrait;

    public Orientation GetOrientation() => display.Width < display.Height ? Orientation.Portrait : Orientation.Landscape;

    /// <summary>Since it was last asked. The first time, it has.</summary>
    public bool HasOrientationChanged()
    {
        (OldOrientation, CurrentOrientation) = (CurrentOrientation, GetOrientation());
        return OrientationHasChanged = OldOrientation != CurrentOrientation;
    }
}
