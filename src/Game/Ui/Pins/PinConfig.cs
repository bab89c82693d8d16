namespace Halvorn.Fennic.Ui.Pins;

/// <summary>A pin that somebody wants over a thing. Whoever shows it keeps it, and hides it by the same object.</summary>
/// <param name="pinType">What it means, and the name of its icon unless that is another.</param>
/// <param name="pinBaseType">What it looks like.</param>
/// <param name="lifeTime">Seconds after which it goes by itself.</param>
public class PinConfig(string pinType, PinBaseType pinBaseType = PinBaseType.StandardPin, float lifeTime = float.PositiveInfinity)
{
    public string PinType { get; set; } = pinType;
    public PinBaseType PinBaseType { get; set; } = pinBaseType;
    public string IconName { get; set; } = pinType;
    public float LifeTime { get; set; } = lifeTime;

    /// <summary>A thing shows one pin: a new one replaces it unless its depth is less.</summary>
    public int Depth { get; set; } = 1;

    public PinSorting Sorting { get; set; }

    /// <summary>It is seen while its thing is.</summary>
    public bool ShowOnScreen { get; set; } = true;

    /// <summary>It waits at the rim of the window while its thing is out of sight.</summary>
    public bool ShowOffSceen { get; set; }

    public bool ShowInForeignPark { get; set; }

    /// <summary>From its place over the thing, in canvas units.</summary>
    public int OffsetX { get; set; }
    public int OffsetY { get; set; }

    /// <summary>Below 1 for those that stand among things which the player wants to see.</summary>
    public float Scale { get; set; } = 1;

    public bool RemoveOnClick { get; set; } = true;

    /// <summary>It doesn't wait for the pointer to let go.</summary>
    public bool ClickOnPress { get; set; }

    public string ClickSound { get; set; } = "";

    /// <summary>It bursts when it is hidden; otherwise it shrinks away.</summary>
    public bool IsBurstPin { get; set; } = true;

    public PinEffectColor PinEffectColor { get; set; }

    /// <summary>What its view shows beside the icon: a price, a progress, a time, a text.</summary>
    public object? Data { get; set; }

    /// <summary>Whose it is. The provider fills this in.</summary>
    public IPinProvider? PinProvider { get; set; }
}
