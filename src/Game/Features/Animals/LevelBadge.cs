using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>The level of an animal on a ribbon, which is another one for a shiny animal.</summary>
public class LevelBadge : Component
{
    public Badge Ribbon = null!, RibbonShiny = null!;

    public int Level
    {
        get;
        set => Ribbon.Count = RibbonShiny.Count = field = value;
    }

    public bool IsShiny
    {
        get;
        set => (field, Ribbon.Object.ActiveSelf, RibbonShiny.Object.ActiveSelf) = (value, !value, value);
    }
}
